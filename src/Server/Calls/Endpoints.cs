using System.Collections;
using System.Collections.Frozen;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Orvane.Model.Api;

namespace Orvane.Server.Calls;

/// <summary>Who may make a call.</summary>
enum Access
{
    /// <summary>Anyone: the call itself finds out who it is.</summary>
    Open,

    /// <summary>A device that has signed in.</summary>
    Account,

    /// <summary>The same, once its player exists.</summary>
    Player,
}

/// <summary>What happens on one path. The handler returns the record of the reply.</summary>
sealed record Endpoint(Access Access, bool Changes, Func<Call, ReadOnlyMemory<byte>, object> Run);

/// <summary>All calls that the server answers, each feature adding its own.</summary>
sealed class Endpoints
{
    static readonly EmptyJSON nothing = new();

    readonly Dictionary<string, Endpoint> byPath = new(StringComparer.Ordinal);

    public FrozenDictionary<string, Endpoint> Freeze() => byPath.ToFrozenDictionary();

    /// <summary>A call that leaves the player as it is.</summary>
    public void Read<TReply>(ApiPath<EmptyJSON, TReply> path, Func<Call, TReply> run, Access access = Access.Player)
        where TReply : class => byPath.Add(path, new Endpoint(access, false, (call, _) => run(call)));

    public void Read<TBody, TReply>(ApiPath<TBody, TReply> path, Func<Call, TBody, TReply> run, Access access = Access.Player)
        where TBody : class
        where TReply : class => byPath.Add(path, new Endpoint(access, false, (call, body) => run(call, Body<TBody>(body))));

    /// <summary>A call after which the player is saved.</summary>
    public void Change<TReply>(ApiPath<EmptyJSON, TReply> path, Func<Call, TReply> run, Access access = Access.Player)
        where TReply : class => byPath.Add(path, new Endpoint(access, true, (call, _) => run(call)));

    public void Change<TBody, TReply>(ApiPath<TBody, TReply> path, Func<Call, TBody, TReply> run, Access access = Access.Player)
        where TBody : class
        where TReply : class => byPath.Add(path, new Endpoint(access, true, (call, body) => run(call, Body<TBody>(body))));

    /// <summary>The same, where the client reads of the reply only that the call succeeded.</summary>
    public void Do(ApiPath<EmptyJSON, EmptyJSON> path, Action<Call> run, Access access = Access.Player) =>
        Change(
            path,
            call =>
            {
                run(call);
                return nothing;
            },
            access
        );

    public void Do<TBody>(ApiPath<TBody, EmptyJSON> path, Action<Call, TBody> run, Access access = Access.Player)
        where TBody : class =>
        Change(
            path,
            (call, body) =>
            {
                run(call, body);
                return nothing;
            },
            access
        );

    static TBody Body<TBody>(ReadOnlyMemory<byte> body)
        where TBody : class
    {
        var info = ApiJson.TypeInfo(typeof(TBody));
        TBody? request;
        try
        {
            request = (TBody?)JsonSerializer.Deserialize(body.Span, info);
        }
        catch (JsonException e)
        {
            throw new Refusal(Code.Refused, "The body cannot be read: " + e.Message);
        }
        Refusal.Unless(request != null && IsWhole(request, info), "The body lacks something.");
        return request!;
    }

    // A client always sends every member of a body; one that may be empty is declared so.
    static bool IsWhole(object request, JsonTypeInfo info)
    {
        foreach (var member in info.Properties)
        {
            object? value = member.Get?.Invoke(request);
            if (value == null && !member.IsSetNullable && !member.PropertyType.IsValueType)
                return false;
            if (value is IList list && list.Contains(null))
                return false;
        }
        return true;
    }
}
