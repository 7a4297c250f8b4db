/*
 * Gives shared rules one way to find a row by type and id, whichever set of tables lies behind it.
 * Tables owns a full set and finds a container through a dictionary keyed by row type;
 * InstalledTables holds nothing and asks the static side of ArrayContainer instead. On the client
 * a loaded set is put in place with Install, after which lookups can go through InstalledTables.I.
 * Server and generator keep a Tables object and call its methods directly.
 */
namespace Orvane.Model.Master;

/// <summary>Rules that client, server and content checks share find their rows here.</summary>
public interface ITables
{
    /// <summary>
    /// The result may be null for an id without a row, so callers must check before using it.
    /// </summary>
    T? Get<T>(int id)
        where T : MasterModel, new();
}

/// <summary>Client only: the tables that are installed.</summary>
public sealed class InstalledTables : ITables
{
    /// <summary>
    /// One instance is enough, as it has no state of its own; what it finds depends on what is
    /// installed at the time of the call.
    /// </summary>
    public static readonly InstalledTables I = new();

    public T? Get<T>(int id)
        where T : MasterModel, new() => ArrayContainer<T>.Get(id);
}

/// <summary>
/// One set of all tables. Each side holds its own: the client installs the set that it has loaded,
/// the server and the generator ask theirs directly.
/// </summary>
public sealed class Tables : ITables
{
    /// <summary>
    /// Filled once in the constructor and only read afterwards.
    /// </summary>
    readonly Dictionary<Type, ArrayContainer> byRow = [];

    public Tables()
    {
        // All already has its containers at this point, because property initialisers run before
        // the body of the constructor. If two containers had the same row type, the later one
        // would take the entry here, while All would keep both.
        foreach (var table in All)
            byRow[table.RowType] = table;
    }

    /// <summary>
    /// Built once for each Tables object, not at each read, so two sets never share a container. A
    /// new kind of table must be added here: without its entry, Of, Array and Get throw
    /// KeyNotFoundException for that row type, and Install passes it over.
    /// </summary>
    public IReadOnlyList<ArrayContainer> All { get; } =
    [
        new AbilityContainer(),
        new AccessoryContainer(),
        new AreaContainer(),
        new ArmorContainer(),
        new ArmorExpTableContainer(),
        new BaseEnemyContainer(),
        new BattleContainer(),
        new BattleFesQuestContainer(),
        new CampaignContainer(),
        new CampaignEffectContainer(),
        new ChapterContainer(),
        new CharacterContainer(),
        new ClientConfigContainer(),
        new CollisionContainer(),
        new DailyMissionContainer(),
        new DailyQuestContainer(),
        new DialogContainer(),
        new DramaCharacterContainer(),
        new DropGroupContainer(),
        new EnemyContainer(),
        new EnemyFormationContainer(),
        new EnemyOffsetContainer(),
        new EquipmentEnhancementContainer(),
        new EquipmentEvolutionContainer(),
        new EquipmentMaterialContainer(),
        new EquipmentMaterialCategoryContainer(),
        new EquipmentMaterialSetContainer(),
        new EquipmentMaterialSynthesisContainer(),
        new EventAbilityContainer(),
        new EventDailyMissionContainer(),
        new EventMissionContainer(),
        new EventMissionTabContainer(),
        new EventPointContainer(),
        new EventQuestContainer(),
        new ExpeditionContainer(),
        new ExploreQuestContainer(),
        new FoodContainer(),
        new FormationContainer(),
        new FormationBonusContainer(),
        new GachaContainer(),
        new GachaTicketContainer(),
        new GeneralPieceContainer(),
        new GeneralResourceContainer(),
        new KakuseiCostContainer(),
        new KakuseiMaterialSetContainer(),
        new LevelUpJutsuPowerBonusContainer(),
        new LevelUpResistBonusContainer(),
        new LevelUpStatusEffectBonusContainer(),
        new LevelUpWeaponPowerBonusContainer(),
        new LimitBreakCostContainer(),
        new LoginBonusContainer(),
        new LoginBonusDayContainer(),
        new MainQuestContainer(),
        new MarqueeContainer(),
        new MasterLevelBonusContainer(),
        new MasterLevelExpTableContainer(),
        new PlayerExpTableContainer(),
        new QuestKeyContainer(),
        new QuestTicketContainer(),
        new ReleasedSeriesContainer(),
        new ReturnTicketContainer(),
        new RoundContainer(),
        new ScenarioContainer(),
        new ScreenInHelpContainer(),
        new ShopContainer(),
        new ShopProductContainer(),
        new SkillContainer(),
        new SkillMaterialContainer(),
        new SoundContainer(),
        new SpecialEffectContainer(),
        new SpeechContainer(),
        new StaminaPotionContainer(),
        new StateChangeContainer(),
        new StyleContainer(),
        new StyleBonusContainer(),
        new StyleEpisodeContainer(),
        new StyleEventAbilityContainer(),
        new StyleExpTableContainer(),
        new StylePieceContainer(),
        new SymbolContainer(),
        new TipsContainer(),
        new TotalMissionContainer(),
        new TransitionContainer(),
        new TrialQuestContainer(),
        new UnlockContainer(),
        new VoiceContainer(),
        new WeaponContainer(),
        new WeaponExpTableContainer(),
        new WeeklyMissionContainer(),
    ];

    /// <summary>The table of one kind of row.</summary>
    public ArrayContainer<T> Of<T>()
        where T : MasterModel, new() => (ArrayContainer<T>)byRow[typeof(T)];

    /// <summary>
    /// Returns the array that the container itself gives out, so treat it as read-only unless the
    /// container is known to copy it.
    /// </summary>
    public T[] Array<T>()
        where T : MasterModel, new() => Of<T>().ObjectArray;

    /// <summary>
    /// Asks this set and not the installed one, so it works on the server, and on the client before
    /// Install. An unlisted row type throws; only an unknown id can give null.
    /// </summary>
    public T? Get<T>(int id)
        where T : MasterModel, new() => Of<T>().GetById(id);

    /// <summary>Client only: puts the whole set in place of the one before.</summary>
    public void Install()
    {
        // Each container installs itself, in the order of All. Load the rows before this call, and
        // do not look up installed rows until the loop has ended, as up to then some tables belong
        // to the new set and others do not.
        foreach (var table in All)
            table.Install();
    }

    /// <summary>Client only: back to the start, before any load.</summary>
    public void Uninstall()
    {
        // Goes through the same list as Install, so a table that was installed by this set is also
        // taken back.
        foreach (var table in All)
            table.Uninstall();
    }
}
