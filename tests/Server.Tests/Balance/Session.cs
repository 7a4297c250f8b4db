using System.Collections.Frozen;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Orvane.Content.Rows;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Server.Shops;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests.Balance;

/// <summary>
/// One player at the server's handlers, without network and storage. Every change is a call as the client sends it, and a refusal
/// is thrown. The player's state is read directly.
/// </summary>
sealed class Session(int seed)
{
    public static readonly Calendar Calendar = new(new DateOnly(2026, 4, 1));
    public static readonly World World = MakeWorld();

    // Sign-in and the jewel shop are never called, so they get no storage.
    static readonly FrozenDictionary<string, Calls.Endpoint> endpoints = Features
        .All(new ServerSwitches { Debug = true }, null!, new JewelShop(null!, null!, null!))
        .Freeze();
    static readonly JsonSerializerOptions json = new() { IncludeFields = true, PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    readonly Random random = new(seed);

    public PlayerState Player { get; private set; } = null!;
    public int Now { get; set; } = Calendar.At(0, 8);
    public int Aurum => Player.Profile.Aurum;

    /// <summary>For the server's read-only helpers.</summary>
    public Call View =>
        new()
        {
            World = World,
            Accounts = null!,
            Headers = new HeaderDictionary(),
            Account = 1,
            Now = Now,
            Random = random,
            Player = Player,
        };

    public TReply Post<TBody, TReply>(ApiPath<TBody, TReply> path, object? body = null)
        where TBody : class
        where TReply : class => (TReply)Post(path.Text, body);

    public object Post(string path, object? body = null)
    {
        var call = View;
        if (call.HasPlayer)
            Upkeep.Run(call);
        object reply = endpoints[path].Run(call, JsonSerializer.SerializeToUtf8Bytes(body, json));
        Player = call.Player;
        return reply;
    }

    public int Held(RewardType type, int id) => Wallet.Held(View, type, id);

    public bool HasCleared(int quest) => Player.Quests.Cleared.GetValueOrDefault(quest)?.Count > 0;

    /// <summary>The client alone keeps features locked, so the simulation has to.</summary>
    public bool IsUnlocked(string feature) =>
        Array.Find(World.Array<Unlock>(), row => row.feature_to_unlock == feature) is not { } unlock || HasCleared(unlock.trigger_quest_id);

    /// <summary>The same player, to try something without consequences.</summary>
    public Session Copy(int seed) =>
        new(seed)
        {
            Now = Now,
            Player = new PlayerState
            {
                Profile = Copied(Player.Profile),
                Figures = Copied(Player.Figures),
                Gear = Copied(Player.Gear),
                Bag = Copied(Player.Bag),
                Quests = Copied(Player.Quests),
                Parties = Copied(Player.Parties),
            },
        };

    public static T Copied<T>(T part) => JsonSerializer.Deserialize<T>(JsonSerializer.SerializeToUtf8Bytes(part, stored), stored)!;

    static readonly JsonSerializerOptions stored = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    static World MakeWorld()
    {
        var (master, server) = WorldRows.Make(Calendar);
        return new World(master, server, new StatusResult());
    }
}
