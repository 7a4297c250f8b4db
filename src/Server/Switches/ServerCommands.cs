using System.Globalization;
using System.Text;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Switches;

/// <summary>
/// The switches as one-line commands, for scripts that play the program:
/// <code>
/// stop | start | publish | sign-out | suspend | pardon | forget-player
/// delay 800 [PATH] [N]      fail PATH [N] [CODE]     status PATH [N] [HTTP]     redirect PATH [N]
/// drop PATH [N]             lose PATH [N]            garble PATH [N]            timeless PATH [N]
/// maintenance on | off | jewel | shop | gacha | quest
/// client VERSION            seed 7                   give TYPE ID [QUANTITY]    player new | middle | rich
/// set profile.stamina 3     unlock QUEST             battle WHAT [MEMBER...] (see BattleStaging)
/// enemy NAME QUEST          (the quest's next battles are fought against this enemy; its name or number)
/// present TYPE ID [QUANTITY] [HOW MANY PRESENTS]        link-stranger ADDRESS (another player has linked this outside account)
/// </code>
/// N is the number of calls that it happens to, 1 unless given; in scripts those of one frame share it. "drop" breaks off after the work,
/// "lose" before it.
/// The path "assets" means the next N files of the asset server.
/// </summary>
public static class ServerCommands
{
    public static async Task Run(GameServer server, string command)
    {
        string[] words = command.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        string Word(int i) => i < words.Length ? words[i] : throw new ArgumentException($"\"server {command}\" lacks a word.");
        int Number(int i, int otherwise) => i < words.Length ? int.Parse(words[i], CultureInfo.InvariantCulture) : otherwise;
        void Fault(FaultKind kind, int number = 0, string host = "") =>
            server.Switches.Faults.Add(new Fault(Word(1), kind, Number(2, 1), number, host));

        switch (Word(0))
        {
            case "stop":
                await server.Stop();
                break;
            case "start":
                await server.Resume();
                break;
            case "publish":
                server.Publish();
                break;
            case "sign-out":
                server.Accounts.ExpireTokens();
                break;
            case "suspend":
                server.Accounts.Suspend(server.Switches.LatestAccount, true);
                break;
            case "pardon":
                server.Accounts.Suspend(server.Switches.LatestAccount, false);
                break;
            case "forget-player":
                await server.Forget();
                break;
            case "link-stranger":
                string subject = Convert.ToHexStringLower(Encoding.UTF8.GetBytes(Word(1)));
                server.Accounts.Link(SocialServiceType.GooglePlay, subject, server.Accounts.SignUp("the device of a stranger"));
                break;
            case "delay":
                server.Switches.Faults.Add(new Fault(words.Length > 2 ? words[2] : "*", FaultKind.Delay, Number(3, 1), Number(1, 0)));
                break;
            case "fail":
                Fault(FaultKind.Refuse, Number(3, (int)Code.Refused));
                break;
            case "status":
                Fault(FaultKind.Status, Number(3, 503));
                break;
            case "redirect":
                Fault(FaultKind.Refuse, (int)Code.Redirect, server.SecondAddress);
                break;
            case "drop":
                Fault(FaultKind.DropAfter);
                break;
            case "lose":
                Fault(FaultKind.DropBefore);
                break;
            case "garble":
                Fault(FaultKind.Garble);
                break;
            case "timeless":
                Fault(FaultKind.NoTime);
                break;
            case "maintenance":
                Maintain(server.Switches, Word(1));
                break;
            case "client":
                server.Switches.ClientVersion = Word(1);
                break;
            case "give":
                var reward = new Reward(Number(1, 0), Number(2, 0), Number(3, 1));
                await server.Act(call => Rewards.Give(call, reward));
                break;
            case "present":
                await server.Act(call =>
                {
                    for (int i = 0; i < Number(4, 1); i++)
                        Presents.Send(
                            call,
                            new Reward(Number(1, 0), Number(2, 0), Number(3, 1)),
                            "劇場からの贈りものです。<br>どうぞお受け取りください。"
                        );
                });
                break;
            case "player":
                await server.Act(call => Presets.Load(call, Word(1)));
                break;
            case "set":
                await server.Act(call => PlayerPath.Set(call.Player, Word(1), Word(2)));
                break;
            case "unlock":
                await server.Act(call => BattleStaging.Unlock(call, Number(1, 0)));
                break;
            case "battle":
                await server.Act(call => BattleStaging.Stage(call, Word(1), words.Skip(2).Select(int.Parse)));
                break;
            case "enemy":
                await server.Act(call => BattleStaging.Replace(call, Word(1), Number(2, 0)));
                break;
            case "seed":
                server.Switches.Seed = Number(1, 0);
                break;
            default:
                throw new ArgumentException($"There is no command \"server {command}\".");
        }
    }

    /// <summary>"+1d", "-2h", "+30m", "+90s", "freeze", "run", or a date and time such as "2026-04-01T03:59".</summary>
    public static void Clock(GameServer server, string command)
    {
        if (command == "freeze")
            server.Clock.Freeze();
        else if (command == "run")
            server.Clock.Unfreeze();
        else if (command[0] is '+' or '-')
            server.Clock.Shift(int.Parse(command[..^1], CultureInfo.InvariantCulture) * Unit(command[^1]));
        else
            server.Clock.Set(DateTimeOffset.Parse(command, CultureInfo.InvariantCulture));
    }

    static TimeSpan Unit(char unit) =>
        unit switch
        {
            'd' => TimeSpan.FromDays(1),
            'h' => TimeSpan.FromHours(1),
            'm' => TimeSpan.FromMinutes(1),
            's' => TimeSpan.FromSeconds(1),
            _ => throw new ArgumentException($"A shift of the clock ends with d, h, m or s, not with {unit}."),
        };

    static void Maintain(ServerSwitches switches, string area)
    {
        switch (area)
        {
            case "on":
                switches.Maintenance = true;
                break;
            case "jewel":
                switches.Areas.Jewel = true;
                break;
            case "shop":
                switches.Areas.Shop = true;
                break;
            case "gacha":
                switches.Areas.Gacha = true;
                break;
            case "quest":
                switches.Areas.Quest = true;
                break;
            case "off":
                switches.Maintenance = switches.Areas.Jewel = switches.Areas.Shop = switches.Areas.Gacha = switches.Areas.Quest = false;
                break;
            default:
                throw new ArgumentException($"There is no area \"{area}\" to maintain.");
        }
    }
}
