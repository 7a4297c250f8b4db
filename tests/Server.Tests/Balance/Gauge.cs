using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Players;

namespace Orvane.Server.Tests.Balance;

/// <summary>Measures quests against one party.</summary>
static class Gauge
{
    const int Tries = 30;

    /// <summary>
    /// The factor on the party's HP, stats and weapons with which it wins half of its tries: above 1, the quest is too hard for it.
    /// Each defeat raises the factor and each win lowers it, in ever smaller steps.
    /// </summary>
    public static double Demand(Session player, int questId)
    {
        var session = player.Copy(questId);
        double factor = 0.7;
        for (int i = 0; i < Tries; i++)
        {
            Begin(session, player, questId, factor);
            factor *= Math.Exp((Tactics.Fight(session).IsWon ? -0.6 : 0.6) / (1 + i * 0.6));
        }
        return factor;
    }

    /// <summary>How often the party wins once its combat power has been brought to this value.</summary>
    /// <param name="rounds">So many won rounds are enough.</param>
    public static double Wins(Session player, int questId, int power, int tries, bool isOnAuto, int? rounds = null)
    {
        var session = player.Copy(questId);
        double factor = (double)power / PartyPower.OfLatest(player.View);
        int wins = 0;
        for (int i = 0; i < tries; i++)
        {
            Begin(session, player, questId, factor);
            var course = isOnAuto ? Tactics.FightOnAuto(session) : Tactics.Fight(session);
            wins += course.IsWon || course.RoundsWon >= rounds ? 1 : 0;
        }
        return (double)wins / tries;
    }

    /// <summary>Several tries of the party as it is.</summary>
    public static List<Course> Courses(Session player, QuestModel quest, int tries, Func<Session, Course> fight)
    {
        List<Course> courses = [];
        for (int i = 0; i < tries; i++)
        {
            var session = player.Copy(quest.id + i);
            Begin(session, player, quest.id, factor: 1);
            courses.Add(fight(session));
        }
        return courses;
    }

    static void Begin(Session session, Session player, int questId, double factor)
    {
        // Growth and learning must not carry over from one try to the next.
        session.Player.Figures = Session.Copied(player.Player.Figures);
        session.Post(ApiPath.DEBUG_QUEST_CREATE, new { QuestId = questId, PartyNumber = 1 });
        foreach (var ally in session.Player.Quests.Battle!.Allies)
        {
            ally.Hp = ally.MaxHp = (int)(ally.MaxHp * factor);
            ally.Stats = Array.ConvertAll(ally.Stats, stat => (int)(stat * factor));
            (ally.WeaponPower, ally.JutsuPower) = ((int)(ally.WeaponPower * factor), (int)(ally.JutsuPower * factor));
        }
    }
}
