using Orvane.Play;

namespace Orvane.Tests.Month;

enum Trouble
{
    LostRequest,

    /// <summary>The server does its work, and gets the same request again.</summary>
    LostReply,
    LateReply,
    StoppedServer,
    NewData,
    Kill,
}

/// <summary>The game has gone back to the title in the middle of something.</summary>
sealed class Interruption : Exception;

/// <summary>What goes wrong during play. The kinds are dealt from a shuffled deck, so each of them comes.</summary>
sealed class Troubles(PlayedGame game, Killer killer, Editions editions, Random random, Diary diary)
{
    /// <summary>What a story is just fetching fails with the connection.</summary>
    const string ALLOWED = "allow \"was not loaded\"\n";

    static readonly Trouble[] cards = [.. Enum.GetValues<Trouble>(), Trouble.LostReply, Trouble.Kill];

    bool isServerStopped;

    public bool MayKill { get; set; }

    /// <summary>With this probability, something happens to the next request or within the next frames.</summary>
    public void Risk(double probability)
    {
        if (random.NextDouble() >= probability || killer.IsNear || isServerStopped)
            return;
        var trouble = Deal();
        while (trouble == Trouble.Kill && !MayKill)
            trouble = Deal();
        diary.Count($"{trouble}", $"in {Front.Name}");
        isServerStopped = trouble == Trouble.StoppedServer;
        if (trouble == Trouble.NewData)
            editions.PublishNext();
        if (trouble == Trouble.Kill)
            killer.Arm();
        else
            game.Drive(
                trouble switch
                {
                    Trouble.LostRequest => $"{ALLOWED}server lose * {random.Next(1, 3)}",
                    Trouble.LostReply => $"{ALLOWED}server drop * {random.Next(1, 3)}",
                    Trouble.LateReply => $"server delay {random.Next(500, 6000)}",
                    Trouble.StoppedServer => $"{ALLOWED}server stop",
                    _ => "server publish",
                }
            );
    }

    public void BeforePaying(double probability)
    {
        Risk(probability);
        killer.BeforePaying();
    }

    Trouble Deal()
    {
        if (diary.Deck.Count == 0)
            foreach (var card in cards.OrderBy(_ => random.Next()))
                diary.Deck.Enqueue(card);
        return diary.Deck.Dequeue();
    }

    /// <summary>The player has been told of a failed connection. Returns whether they try again; a stopped server may be back by then.</summary>
    public bool Retries()
    {
        if (isServerStopped && random.Next(2) == 0)
        {
            game.Drive("server start");
            isServerStopped = false;
        }
        return isServerStopped || random.Next(6) > 0;
    }

    /// <summary>Calls off what has not struck yet.</summary>
    public void End()
    {
        if (isServerStopped)
            game.Drive("server start");
        isServerStopped = false;
        killer.Disarm();
    }
}
