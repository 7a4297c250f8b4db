using System.Collections;
using Orvane.Purchasing;
using R3;

namespace SarvelClient.Trace;

/// <summary>Keeps the traced sessions across restarts.</summary>
public interface ISarvelSessionLocator
{
    void SaveSessions(IReadOnlyList<SessionEntity> sessions);
    IEnumerable<SessionEntity>? LoadSessions();
}

public interface ISarvelTraceNetworkGateway
{
    ISarvelTraceModel LogModel { get; }
}

/// <summary>The tracing service's reply to a session start, for a trace model to read.</summary>
public sealed record ResponseStartPurchaseSession(string purchaseSessionId);

/// <summary>The tracing service. Each task calls one of its two callbacks.</summary>
public interface ISarvelTraceModel
{
    IEnumerator RequestSessionId(Action<string> onSuccess, Action onFailed);
    IEnumerator PostPurchaseResult(SessionEntity session, Action onSuccess, Action onFailed);
}

/// <summary>
/// Records every purchase that the client starts and reports it to a tracing service: first for a session id, then its outcome.
/// The game does not set it up; it reports purchases to its own server.
/// </summary>
sealed class SarvelIAPTracer
{
    readonly SarvelIAPTracerDomain domain;

    public SarvelIAPTracer(SarvelIAPManager manager, ISarvelTraceNetworkGateway networkGateway, ISarvelSessionLocator sessionLocator)
    {
        domain = new(manager, networkGateway, sessionLocator);
        manager.onPurchaseComplete.Subscribe(product => LogOutcome(product, null)).AddTo(manager);
        manager.onPurchaseFailed.Subscribe(failure => LogOutcome(failure.Product, failure.Reason)).AddTo(manager);
    }

    public void LogPurchaseStart(string productId)
    {
        Log.Info("[SarvelIAPTracer] Log Purchase Start : " + productId);
        domain.Start(productId);
    }

    void LogOutcome(StoreProduct? product, PurchaseFailureReason? failure)
    {
        Log.Info(
            (failure == null ? "[SarvelIAPTracer] Log Purchase Succeeded : " : "[SarvelIAPTracer] Log Purchase Failed : ") + product?.Id
        );
        domain.SetOutcome(product, failure);
    }

    public void UpdateTracerState() => domain.Update();
}

/// <summary>The traced sessions in the order of their creation: saved at every change, and dropped once they are reported.</summary>
sealed class SarvelIAPTracerDomain(
    SarvelIAPManager manager,
    ISarvelTraceNetworkGateway networkGateway,
    ISarvelSessionLocator sessionLocator
)
{
    readonly List<SessionModel> sessionModules = [.. (sessionLocator.LoadSessions() ?? []).Select(session => new SessionModel(session))];

    public void Start(string productId)
    {
        sessionModules.Add(new SessionModel(new SessionEntity { productId = productId }));
        Save();
    }

    /// <summary>The outcome belongs to the oldest open session of its product.</summary>
    public void SetOutcome(StoreProduct? product, PurchaseFailureReason? failure)
    {
        if (product != null)
            sessionModules.Find(module => module.Session.productId == product.Id && !module.HasOutcome)?.SetOutcome(product, failure);
        Save();
    }

    public void Update()
    {
        var service = networkGateway.LogModel;
        StartPass(module => module.NeedsSessionId, module => service.RequestSessionId(module.OnSessionId, module.OnConnectionFailed));
        StartPass(
            module => module.NeedsResultPost,
            module => service.PostPurchaseResult(module.Session, module.OnPosted, module.OnConnectionFailed)
        );
        foreach (var module in sessionModules)
            module.Tick(Time.Delta);
        if (!sessionModules.Exists(module => module.IsConnecting) && sessionModules.RemoveAll(module => module.IsLogged) > 0)
            Save();
    }

    void StartPass(Predicate<SessionModel> isDue, Func<SessionModel, IEnumerator> send)
    {
        if (sessionModules.Exists(isDue))
            manager.StartTask(Pass([.. sessionModules]));

        IEnumerator Pass(SessionModel[] modules)
        {
            foreach (var module in modules.Where(module => isDue(module)))
            {
                module.IsConnecting = true;
                yield return send(module);
            }
        }
    }

    void Save() => sessionLocator.SaveSessions(sessionModules.ConvertAll(module => module.Session));
}
