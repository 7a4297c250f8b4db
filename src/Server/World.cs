/*
 * Puts the master tables and the server-only data of one version behind lookups by id. Get and
 * Array go straight to the master tables, while each index is built from its rows on first access
 * and then kept, so rows changed later under another id are not found by it. Row serves ids that
 * have to exist and throws where Get gives null.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Server;

/// <summary>The published data of one version: the master tables, and those that only the server has.</summary>
sealed class World(Tables master, ServerTables data, StatusResult versions) : ITables
{
    public ServerTables Data => data;
    public StatusResult Versions => versions;

    public T? Get<T>(int id)
        where T : MasterModel, new() => master.Get<T>(id);

    public T[] Array<T>()
        where T : MasterModel, new() => master.Array<T>();

    /// <summary>
    /// The six tables share one id space here. An id that occurs twice, even in different tables,
    /// makes ToDictionary throw, and Lazy keeps that exception and throws it again on later access.
    /// </summary>
    readonly Lazy<Dictionary<int, QuestModel>> quests = new(() =>
        new QuestModel[][]
        {
            master.Array<MainQuest>(),
            master.Array<EventQuest>(),
            master.Array<DailyQuest>(),
            master.Array<BattleFesQuest>(),
            master.Array<TrialQuest>(),
            master.Array<ExploreQuest>(),
        }
            .SelectMany(table => table)
            .ToDictionary(quest => quest.id)
    );

    /// <summary>The quests of all six tables.</summary>
    public IReadOnlyDictionary<int, QuestModel> Quests => quests.Value;

    /// <summary>
    /// Needs each MissionId once, as ToDictionary refuses duplicates; the rounds, enemies and
    /// effects below have the same rule for their ids.
    /// </summary>
    readonly Lazy<Dictionary<int, MissionGoal>> missionGoals = new(() => data.Missions.ToDictionary(goal => goal.MissionId));

    public IReadOnlyDictionary<int, MissionGoal> MissionGoals => missionGoals.Value;

    readonly Lazy<Dictionary<int, RoundEnemies>> roundEnemies = new(() => data.Rounds.ToDictionary(round => round.RoundId));
    readonly Lazy<Dictionary<int, EnemyStrength>> enemyStrengths = new(() => data.Enemies.ToDictionary(enemy => enemy.EnemyId));
    readonly Lazy<Dictionary<int, EffectNumbers>> effects = new(() => data.Effects.ToDictionary(effect => effect.SpecialEffectId));

    public IReadOnlyDictionary<int, RoundEnemies> RoundEnemies => roundEnemies.Value;
    public IReadOnlyDictionary<int, EnemyStrength> EnemyStrengths => enemyStrengths.Value;
    public IReadOnlyDictionary<int, EffectNumbers> Effects => effects.Value;

    readonly Lazy<ILookup<int, StyleBonus>> styleBonuses = new(() => master.Array<StyleBonus>().ToLookup(bonus => bonus.style_id));

    /// <summary>
    /// A style without bonuses gives an empty sequence, because a lookup, unlike a dictionary,
    /// doesn't throw for a missing key.
    /// </summary>
    public IEnumerable<StyleBonus> StyleBonuses(int styleId) => styleBonuses.Value[styleId];

    /// <summary>A row that the data must hold.</summary>
    public T Row<T>(int id)
        where T : MasterModel, new() =>
        master.Get<T>(id) ?? throw new InvalidDataException($"Master data {versions.MasterVersion}: no {typeof(T).Name} {id}.");
}
