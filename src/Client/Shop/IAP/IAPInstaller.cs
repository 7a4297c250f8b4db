/*
 * Binds the store and action of purchases for money and builds the purchasing client at start-up.
 * Initialize restores the session id, gives the client its gateway and Config, and subscribes to
 * its outcomes, so that results are logged under the session id the store holds at that moment.
 * When the store announces a purchase result, the player's status is taken from it. The connection
 * to the store itself is not opened here: that needs InitializeStore, which fails unless SetUp
 * came first.
 */
using Orvane;
using Orvane.Flux;
using Orvane.Shop;
using R3;
using SarvelClient;

namespace Orvane
{
    /// <summary>Purchases for money, for the whole process: the title completes interrupted ones before any shop exists.</summary>
    public sealed class IAPInstaller : Installer
    {
        protected override void InstallBindings()
        {
            Bind.Single<IAPStore>().Eager();
            Bind.Single<IAPAction>();
            Bind.Single<SarvelImpl.SarvelIAPManagerInitializer>().Eager();
        }
    }
}

namespace SarvelImpl
{
    /// <summary>Creates the purchasing client, and handles the outcomes that count whether or not the jewel shop is open.</summary>
    public sealed class SarvelIAPManagerInitializer(IAPAction iapAction, IAPStore iapStore, PlayerDataAction playerDataAction)
        : IInitializable
    {
        public void Initialize()
        {
            iapAction.RestoreSessionId();
            var client = new GameObject(nameof(SarvelIAPManager)).Place().Add<SarvelIAPManager>();
            client.SetUp(new SarvelNetworkGateway(iapStore, iapAction));
            client.Config = new SarvelIAPConfig(GameSettings.I.storeLicenseKey);
            Scenes.KeepAlive(client.GameObject);

            client
                .onPurchaseComplete.Subscribe(product => iapAction.SendPurchaseSucceededResultLog(product, iapStore.SessionId))
                .AddTo(client);
            client
                .onPurchaseFailed.Subscribe(failure =>
                    iapAction.SendPurchaseFailedResultLog(failure.Product, failure.Reason, iapStore.SessionId)
                )
                .AddTo(client);
            iapStore.PurchaseProductResult.Subscribe(_ => UpdatePlayerDataAfterPurchase()).AddTo(client);
        }

        void UpdatePlayerDataAfterPurchase()
        {
            // PurchaseResult must be set before PurchaseProductResult fires, since it is read here
            // without a null check.
            playerDataAction.UpdatePlayerStatus(iapStore.PurchaseResult!.PlayerStatus);
            if (iapStore.VerifiedProduct is { } product)
                playerDataAction.ReloadRewardsOf(product);
        }
    }
}
