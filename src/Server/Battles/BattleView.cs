/*
 * Translates a BattleState into the StatusBattle that is sent. Of is the way in: it turns each
 * fighter into an ally's or an enemy's entry, and both kinds share the helpers for changes, states
 * and icons. Stats and resistances go out at their base values, with the passing changes beside
 * them, worked out anew from the fighter's Effects each time. Nothing here alters the battle, but
 * an ally's Skills and Style are handed on as the same objects, so a later change to them would
 * show in a view that was already built.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Server.Battles;

/// <summary>The battle as the client is told of it. Fighters keep their places in the lists for the whole round.</summary>
static class BattleView
{
    /// <summary>
    /// Rounds count from 1, so the last round is the one where Round equals FinalRound. The fallen
    /// are converted like the rest; leaving them out would shift the places of those behind them.
    /// </summary>
    public static StatusBattle Of(World world, BattleState battle) =>
        new()
        {
            Id = battle.BattleId,
            Turn = battle.Turn,
            Round = battle.Round,
            FinalRound = world.Row<Battle>(battle.BattleId).round_ids.Count,
            LatestTurnResult = battle.Outcome,
            Formation = new FormationRef { FormationId = battle.FormationId },
            PartyNumber = battle.PartyNumber,
            Allies = battle.Allies.ConvertAll(ally => Ally(world, ally)),
            Enemies = battle.Enemies.ConvertAll(enemy => Enemy(world, enemy)),
        };

    /// <summary>
    /// The indexes are the contract with BattleSetup, which fills the arrays in this order: eight
    /// stats, eight resistances and ten state resistances. A shorter array throws here, and a
    /// changed order would send values under the wrong names without any error. The stats already
    /// hold the formation's bonus but not the changes from effects, which StatusBuff tells apart.
    /// </summary>
    static Ally Ally(World world, Fighter f) =>
        new()
        {
            CharacterId = f.CharacterId,
            Name = f.Name,
            MemberId = f.MemberId,
            Wanryoku = f.Stats[0],
            Tairyoku = f.Stats[1],
            Kiyousa = f.Stats[2],
            Subayasa = f.Stats[3],
            Chiryoku = f.Stats[4],
            Seishin = f.Stats[5],
            Ai = f.Stats[6],
            Miryoku = f.Stats[7],
            MaxLp = f.MaxLp,
            MaxHp = f.MaxHp,
            MaxBp = StyleConstant.MAX_BP,
            Lp = f.Lp,
            Hp = f.Hp,
            Bp = f.Bp,
            RecoverBp = f.RecoverBp,
            ResistZan = f.Resists[0],
            ResistDa = f.Resists[1],
            ResistTotsu = f.Resists[2],
            ResistNetsu = f.Resists[3],
            ResistRei = f.Resists[4],
            ResistRai = f.Resists[5],
            ResistYou = f.Resists[6],
            ResistInn = f.Resists[7],
            ResistDoku = f.StateResists[0],
            ResistKurayami = f.StateResists[1],
            ResistSutan = f.StateResists[2],
            ResistMahi = f.StateResists[3],
            ResistNemuri = f.StateResists[4],
            ResistSekika = f.StateResists[5],
            ResistKonran = f.StateResists[6],
            ResistMiryou = f.StateResists[7],
            ResistKyousenshi = f.StateResists[8],
            ResistKizetsu = f.StateResists[9],
            StatusBuff = StatusBuff(f),
            ResistBuff = ResistBuff(f),
            StateChanges = States(f),
            SpecialStates = SpecialStates(f),
            SpecialEffectIds = Icons(world, f),
            Skills = f.Skills,
            OdGauge = f.Gauge,
            Position = new MemberPosition { X = f.X, Y = f.Y },
            Style = f.Style,
            PassiveSkills = f.Abilities.ConvertAll(id => new PassiveSkill
            {
                Id = id,
                When = (int)world.Row<Ability>(id).ability_when,
                SpecialEffectId = world.Row<Ability>(id).special_effect_id,
            }),
        };

    /// <summary>
    /// HpRate needs the cast before the division: 30 of 120 HP gives 0.25, where whole numbers
    /// would give 0 for any wounded enemy. Distance only repeats IsNear, so BattleState.Close has
    /// to run after an enemy falls and before the view is made, or the next line still shows as
    /// far.
    /// </summary>
    static Model.Api.Enemy Enemy(World world, Fighter f) =>
        new()
        {
            EnemyId = f.EnemyId,
            BaseEnemyId = f.BaseEnemyId,
            Name = f.Name,
            HpRate = (float)f.Hp / f.MaxHp,
            Boss = f.IsBoss,
            MemberId = f.MemberId,
            StatusBuff = StatusBuff(f),
            ResistBuff = ResistBuff(f),
            StateChanges = States(f),
            SpecialStates = SpecialStates(f),
            SpecialEffectIds = Icons(world, f),
            ResistZan = f.Resists[0],
            ResistDa = f.Resists[1],
            ResistTotsu = f.Resists[2],
            ResistNetsu = f.Resists[3],
            ResistRei = f.Resists[4],
            ResistRai = f.Resists[5],
            ResistYou = f.Resists[6],
            ResistInn = f.Resists[7],
            ResistDoku = f.StateResists[0],
            ResistKurayami = f.StateResists[1],
            ResistSutan = f.StateResists[2],
            ResistMahi = f.StateResists[3],
            ResistNemuri = f.StateResists[4],
            ResistSekika = f.StateResists[5],
            ResistKonran = f.StateResists[6],
            ResistMiryou = f.StateResists[7],
            ResistKyousenshi = f.StateResists[8],
            ResistKizetsu = f.StateResists[9],
            Position = new EnemyPosition { X = f.X, Y = f.Y },
            Distance = (int)(f.IsNear ? AttackDistance.Near : AttackDistance.Far),
            MaxHp = f.MaxHp,
            Hp = f.Hp,
        };

    static StatusBuff StatusBuff(Fighter f)
    {
        // Relies on the change details following one another in the order of Status, starting at
        // WanryokuChange: the stat with number 2 is found two details further on. Change adds up
        // all effects of that detail and holds the sum within -50 and 50, so two effects of 30
        // show as 50. Fighter.Stat uses the same sum, which keeps what is shown equal to what
        // damage is reckoned with.
        int Of(Status status) => f.Change(StateDetail.WanryokuChange + (int)status);
        return new StatusBuff
        {
            Wanryoku = Of(Status.Wanryoku),
            Tairyoku = Of(Status.Tairyoku),
            Kiyousa = Of(Status.Kiyousa),
            Subayasa = Of(Status.Subayasa),
            Chiryoku = Of(Status.Chiryoku),
            Seishin = Of(Status.Seishin),
            Ai = Of(Status.Ai),
            Miryoku = Of(Status.Miryoku),
        };
    }

    /// <summary>
    /// These are the changes alone, held within -50 and 50 like those of the stats; the base values
    /// go out in the fighter's own Resist fields. Each detail is named here, so unlike StatusBuff
    /// this doesn't depend on their order.
    /// </summary>
    static ResistBuff ResistBuff(Fighter f) =>
        new()
        {
            Doku = f.Change(StateDetail.DokuChange),
            Kurayami = f.Change(StateDetail.KurayamiChange),
            Sutan = f.Change(StateDetail.SutanChange),
            Mahi = f.Change(StateDetail.MahiChange),
            Nemuri = f.Change(StateDetail.NemuriChange),
            Sekika = f.Change(StateDetail.SekikaChange),
            Konran = f.Change(StateDetail.KonranChange),
            Miryou = f.Change(StateDetail.MiryouChange),
            Kyousenshi = f.Change(StateDetail.KyousenshiChange),
            Kizetsu = f.Change(StateDetail.KizetsuChange),
        };

    // An entry that is missing would count as set.
    static StateChangeInfo States(Fighter f)
    {
        // Gives an entry for a state that isn't there too, inactive and with 0 turns. If several
        // effects share a detail, the first in the list gives the turns: with 3 and then 5 left, 3
        // is told.
        Model.Api.StateChange Of(StateDetail detail) =>
            new() { Active = f.Has(detail), RestTurn = f.Effects.Find(e => e.Detail == detail)?.Turns ?? 0 };
        return new StateChangeInfo
        {
            Doku = Of(StateDetail.Doku),
            Kurayami = Of(StateDetail.Kurayami),
            Mahi = Of(StateDetail.Mahi),
            Sutan = Of(StateDetail.Sutan),
            Nemuri = Of(StateDetail.Nemuri),
            Sekika = Of(StateDetail.Sekika),
            Konran = Of(StateDetail.Konran),
            Miryou = Of(StateDetail.Miryou),
            Kyousenshi = Of(StateDetail.Kyousenshi),
            Kizetsu = Of(StateDetail.Kizetsu),
            Ridatsu = Of(StateDetail.Ridatsu),
        };
    }

    /// <summary>
    /// The number of a detail alone decides whether it belongs here: all that come after Ridatsu in
    /// the enum do, so a new detail must be put on the right side of it. Each effect gets its own
    /// entry, even if two share a SpecialEffectId, because their remaining turns can differ.
    /// </summary>
    static List<SpecialStateRef> SpecialStates(Fighter f) =>
        [
            .. f
                .Effects.Where(e => e.Detail > StateDetail.Ridatsu)
                .Select(e => new SpecialStateRef
                {
                    SpecialEffectId = e.SpecialEffectId,
                    Active = true,
                    RestTurn = e.Turns,
                }),
        ];

    /// <summary>Ailments come first: only the first few icons are seen beside a name.</summary>
    static List<int> Icons(World world, Fighter f) =>
        [
            .. f
                .Effects.OrderBy(e => StateDetailExtension.IsStateChange((int)e.Detail) ? 0 : 1)
                .Select(e => e.SpecialEffectId)
                .Where(id => world.Row<SpecialEffect>(id).state_icon != 0)
                .Distinct(),
        ];
}
