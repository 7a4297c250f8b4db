using System.Collections;
using Orvane.Play;
using Orvane.Server;
using Orvane.Server.Switches;

namespace Orvane.Game;

/// <summary>Play-script steps that work the server's switches and its clock.</summary>
sealed class ServerStep(GameServer server) : Step
{
    public override string Name => "server";
    public override int Takes => 8;

    public override IEnumerator Run(ScriptLine line, Driver driver) =>
        Await(ServerCommands.Run(server, line.Source["server".Length..].Trim()));

    internal static IEnumerator Await(Task task)
    {
        while (!task.IsCompleted)
            yield return null;
        task.GetAwaiter().GetResult();
    }
}

sealed class ClockStep(GameServer server) : Step
{
    public override string Name => "clock";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        ServerCommands.Clock(server, line.Text(0));
        yield break;
    }
}
