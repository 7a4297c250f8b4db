using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Orvane.Model.Api;

/// <summary>
/// Reads and writes API records: snake_case names, unknown members are passed over, and an absent or null member keeps its default.
/// </summary>
public static class ApiJson
{
    public static readonly JsonSerializerOptions Options = MakeOptions();

    // Slower, so used only when a body has a null in place of a number.
    static readonly JsonSerializerOptions withNulls = MakeOptions(
        new NullAsDefault<int>((ref r) => r.GetInt32()),
        new NullAsDefault<long>((ref r) => r.GetInt64()),
        new NullAsDefault<float>((ref r) => r.GetSingle()),
        new NullAsDefault<bool>((ref r) => r.GetBoolean())
    );

    /// <summary>The record in this text. An unreadable text throws <see cref="JsonException"/>.</summary>
    public static T? Read<T>(ReadOnlySpan<byte> utf8)
    {
        try
        {
            return JsonSerializer.Deserialize(utf8, TypeInfo<T>(Options));
        }
        catch (JsonException) when (utf8.IndexOf("null"u8) >= 0)
        {
            return JsonSerializer.Deserialize(utf8, TypeInfo<T>(withNulls));
        }
    }

    public static byte[] Write(object record) => JsonBytes.Of(record, Options.GetTypeInfo(record.GetType()));

    /// <summary>A request body: one object with these members in this order.</summary>
    public static byte[] WriteBody(IEnumerable<KeyValuePair<string, object?>> members)
    {
        using var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream, new JsonWriterOptions { Encoder = Options.Encoder }))
        {
            writer.WriteStartObject();
            foreach (var (name, value) in members)
            {
                writer.WritePropertyName(name);
                WriteValue(writer, value);
            }
            writer.WriteEndObject();
        }
        return stream.ToArray();
    }

    /// <summary>Enumerations are written as numbers and collections as arrays, without being registered in RecordContext.</summary>
    static void WriteValue(Utf8JsonWriter writer, object? value)
    {
        if (value == null)
            writer.WriteNullValue();
        else if (value is Enum)
            writer.WriteNumberValue(Convert.ToInt64(value));
        else if (value is System.Collections.IEnumerable items && !Options.TryGetTypeInfo(value.GetType(), out _))
        {
            writer.WriteStartArray();
            foreach (object? item in items)
                WriteValue(writer, item);
            writer.WriteEndArray();
        }
        else
            JsonSerializer.Serialize(writer, value, Options.GetTypeInfo(value.GetType()));
    }

    static JsonSerializerOptions MakeOptions(params JsonConverter[] converters)
    {
        var options = new JsonSerializerOptions(RecordContext.Default.Options) { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
        foreach (var converter in converters)
            options.Converters.Add(converter);
        options.MakeReadOnly();
        return options;
    }

    static JsonTypeInfo<T> TypeInfo<T>(JsonSerializerOptions options) => (JsonTypeInfo<T>)options.GetTypeInfo(typeof(T));

    delegate T ReadValue<T>(ref Utf8JsonReader reader);

    sealed class NullAsDefault<T>(ReadValue<T> read) : JsonConverter<T>
        where T : struct
    {
        public override bool HandleNull => true;

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Null ? default : read(ref reader);

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}

[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata,
    IncludeFields = true,
    IgnoreReadOnlyProperties = true,
    PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower
)]
[JsonSerializable(typeof(AbilityDetailEffect)), JsonSerializable(typeof(Accessories))]
[JsonSerializable(typeof(AccessoryData)), JsonSerializable(typeof(AccessoryMasterRequest))]
[JsonSerializable(typeof(AllyArmorRef)), JsonSerializable(typeof(AllyWeaponRef))]
[JsonSerializable(typeof(ArmorEnhanceResult)), JsonSerializable(typeof(ArmorEvolveResult)), JsonSerializable(typeof(Armors))]
[JsonSerializable(typeof(AttackQuest)), JsonSerializable(typeof(AuthLinkRequest))]
[JsonSerializable(typeof(AuthPlayerInfoResponse)), JsonSerializable(typeof(AuthPlayerRequest))]
[JsonSerializable(typeof(AuthResponse)), JsonSerializable(typeof(BagShopPurchaseResult))]
[JsonSerializable(typeof(BattleRequestCommandList)), JsonSerializable(typeof(BattleResultBonusFactor))]
[JsonSerializable(typeof(BreakStyleLimitInfo)), JsonSerializable(typeof(CharacterData))]
[JsonSerializable(typeof(CharacterDetails)), JsonSerializable(typeof(CharacterMasterRequest))]
[JsonSerializable(typeof(ConsumeStaminaPotionResult)), JsonSerializable(typeof(CreateQuestRequest))]
[JsonSerializable(typeof(CreatedQuest)), JsonSerializable(typeof(CreatedQuestStatus))]
[JsonSerializable(typeof(DailyShopListResult)), JsonSerializable(typeof(DailyShopPurchaseResult))]
[JsonSerializable(typeof(DailyShopRefreshResult)), JsonSerializable(typeof(DebugClearQuest))]
[JsonSerializable(typeof(DebugClearQuestRequest)), JsonSerializable(typeof(DebugPartyInfo))]
[JsonSerializable(typeof(DebugPartyMemberInfo)), JsonSerializable(typeof(DebugPartyUpdateRequest))]
[JsonSerializable(typeof(DebugTargetPartyRequest)), JsonSerializable(typeof(DebugUpdateMemberRequest))]
[JsonSerializable(typeof(DrawGachaButtonRequest)), JsonSerializable(typeof(DrawGachaStepUpButtonRequest))]
[JsonSerializable(typeof(EmptyJSON)), JsonSerializable(typeof(Error)), JsonSerializable(typeof(EventShopListResult))]
[JsonSerializable(typeof(EventShopPurchaseResult)), JsonSerializable(typeof(ExpeditionList))]
[JsonSerializable(typeof(ExpeditionResult)), JsonSerializable(typeof(FacebookCodeLinkRequest))]
[JsonSerializable(typeof(FacebookCodeSigninRequest)), JsonSerializable(typeof(Formations))]
[JsonSerializable(typeof(GachaButtonResultList)), JsonSerializable(typeof(GachaDeckList))]
[JsonSerializable(typeof(GachaList)), JsonSerializable(typeof(GameCenterVerifyInfoLinkRequest))]
[JsonSerializable(typeof(GameCenterVerifyInfoSigninRequest)), JsonSerializable(typeof(GoogleCodeLinkRequest))]
[JsonSerializable(typeof(GoogleCodeSigninRequest)), JsonSerializable(typeof(GoogleTokenLinkRequest))]
[JsonSerializable(typeof(GoogleTokenSigninRequest)), JsonSerializable(typeof(HomeGuestResult))]
[JsonSerializable(typeof(HomeResult)), JsonSerializable(typeof(InheritableSkillRequest)), JsonSerializable(typeof(ItemRefs))]
[JsonSerializable(typeof(ItemSellResult)), JsonSerializable(typeof(JewelPurchaseSessionPublishRequest))]
[JsonSerializable(typeof(JewelPurchaseSessionStartResult)), JsonSerializable(typeof(JewelShopPurchaseRequest))]
[JsonSerializable(typeof(LinkedResponse)), JsonSerializable(typeof(LockRequest))]
[JsonSerializable(typeof(MaintenanceStatusResult)), JsonSerializable(typeof(MissionList))]
[JsonSerializable(typeof(MissionReceiveRequest)), JsonSerializable(typeof(MissionReceiveResult))]
[JsonSerializable(typeof(MonthlyBillingResult)), JsonSerializable(typeof(Parties))]
[JsonSerializable(typeof(PartyUpdateRequest)), JsonSerializable(typeof(PlayerCreateRequest))]
[JsonSerializable(typeof(PlayerCreateResult)), JsonSerializable(typeof(PlayerDetailResult))]
[JsonSerializable(typeof(PlayerLoginRequest)), JsonSerializable(typeof(PlayerNickName))]
[JsonSerializable(typeof(PlayerSummary)), JsonSerializable(typeof(PresentBoxList))]
[JsonSerializable(typeof(PresentBoxOpenResult)), JsonSerializable(typeof(QuestRetireResult))]
[JsonSerializable(typeof(ShopProductList)), JsonSerializable(typeof(ShopPurchaseResult))]
[JsonSerializable(typeof(SigninResponse)), JsonSerializable(typeof(SkillRefs)), JsonSerializable(typeof(StatusResult))]
[JsonSerializable(typeof(StyleDetails)), JsonSerializable(typeof(StyleEnhanceResult))]
[JsonSerializable(typeof(StyleEpisodeList)), JsonSerializable(typeof(StyleEpisodeResult))]
[JsonSerializable(typeof(SupplyEnergyRequest)), JsonSerializable(typeof(TrainingAssign))]
[JsonSerializable(typeof(TrainingResult)), JsonSerializable(typeof(TrainingStateResult))]
[JsonSerializable(typeof(TrialInfoResult)), JsonSerializable(typeof(TutorialAttackQuest))]
[JsonSerializable(typeof(TutorialBattleRequestCommandList)), JsonSerializable(typeof(WeaponEnhanceResult))]
[JsonSerializable(typeof(WeaponEvolveResult)), JsonSerializable(typeof(Weapons))]
[JsonSerializable(typeof(List<PartyMemberRef>)), JsonSerializable(typeof(List<BattleRequestCommand>))]
[JsonSerializable(typeof(List<TrainingAssign>)), JsonSerializable(typeof(List<SupplyEnergyRequest>))]
[JsonSerializable(typeof(int[])), JsonSerializable(typeof(string))]
sealed partial class RecordContext : JsonSerializerContext;
