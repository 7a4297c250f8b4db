/*
 * Pins down how the API's records turn into JSON and back, and a few small lookups on those
 * records. Read and Write wrap ApiJson, which works on UTF-8 bytes, so that tests can compare
 * plain strings. One test walks the records by reflection, so a newly added class is covered
 * without being named here.
 */
using System.Text;
using System.Text.Json;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Server.Tests;

public class ApiRecordTests
{
    static T Read<T>(string json) => ApiJson.Read<T>(Encoding.UTF8.GetBytes(json))!;

    static string Write(object record) => Encoding.UTF8.GetString(ApiJson.Write(record));

    [Fact]
    public void Null_absent_and_unknown_members_leave_the_defaults()
    {
        var status = Read<PlayerStatus>("""{"rank":null,"free":7,"something_new":{"a":[1]}}""");
        // Null for a plain number leaves 0, an absent member does too, and the unknown member is
        // skipped with all that is nested in it.
        Assert.Equal((0, 7, 0), (status.Rank, status.Free, status.Paid));

        var area = Read<DailyAreaInfo>("""{"area_id":101,"closed_at":null,"opened_at":0}""");
        // A nullable member keeps null and 0 apart.
        Assert.Equal((null, 0), (area.ClosedAt, area.OpenedAt));
        // The default here is true, so an empty object must not reset it to false.
        Assert.True(Read<WeaponDetail>("{}").IsHaving);
        Assert.Null(Read<StyleDetail>("{}").SkillStatuses);
        // Five billion does not fit an int, so player ids have to be long.
        Assert.Equal(5_000_000_000, Read<PlayerCreateResult>("""{"player_id":5000000000}""").PlayerId);
    }

    [Fact]
    public void Members_travel_under_their_snake_case_names_and_marks_stay_behind()
    {
        var member = new PartyMemberRef
        {
            Order = 1,
            StyleId = 110101,
            WeaponSlot1 = 5,
        };
        // Empty slots are written as null rather than left out, and a digit gets no underscore
        // before it: weapon_slot1.
        Assert.Equal(
            """{"order":1,"style_id":110101,"weapon_slot1":5,"armor_slot1":null,"sub_armor_slot1":null,"accessory_slot1":null,"inherited_skill_id":null}""",
            Write(member)
        );
        // The rarities are an exception to snake case and keep their capitals.
        Assert.Equal("""{"SS":"3%","S":null,"A":null}""", Write(new GachaRarityRates { SS = "3%" }));
        // Both marks are set to something other than their defaults, so they would show if they
        // were written.
        Assert.DoesNotContain("marked", Write(new WeaponDetail { IsMarked = true, NumberMarked = 3 }));
        // A request body mixes types: text that stays unescaped, a list of records and an array of
        // numbers.
        Assert.Equal(
            """{"party_name":"第一隊","members":[{"order":0,"style_id":0,"weapon_slot1":null,"armor_slot1":null,"sub_armor_slot1":null,"accessory_slot1":null,"inherited_skill_id":null}],"ids":[1,2]}""",
            Encoding.UTF8.GetString(
                ApiJson.WriteBody(
                    new Dictionary<string, object?>
                    {
                        ["party_name"] = "第一隊",
                        ["members"] = new List<PartyMemberRef> { new() },
                        ["ids"] = new[] { 1, 2 },
                    }
                )
            )
        );
    }

    [Fact]
    public void Every_record_is_registered_for_json()
    {
        var records = typeof(ApiJson).Assembly.GetTypes().Where(type => type.Namespace == typeof(ApiJson).Namespace && IsRecord(type));
        // The result is not needed: the check is that asking for the type's JSON description does
        // not throw.
        Assert.All(records, record => ApiJson.TypeInfo(record));

        // A pair of classes is one record, and only its second half travels.
        static bool IsRecord(Type type) =>
            type is { IsClass: true, IsPublic: true, IsAbstract: false, IsGenericType: false }
            && !type.Name.EndsWith("Base", StringComparison.Ordinal);
    }

    /// <summary>
    /// In turn: text for a number, a number above int's 2,147,483,647, a missing closing brace, and
    /// an array in place of an object. Assert.Throws wants exactly JsonException, so another type,
    /// even a derived one, would fail.
    /// </summary>
    [Theory]
    [InlineData("""{"rank":"3"}""")]
    [InlineData("""{"rank":3000000000}""")]
    [InlineData("""{"rank":3""")]
    [InlineData("""[1]""")]
    public void A_wrong_type_or_a_cut_text_is_an_error(string json) => Assert.Throws<JsonException>(() => Read<PlayerStatus>(json));

    [Fact]
    public void Charm_comes_before_confusion()
    {
        var states = new StateChangeInfo { Miryou = new Model.Api.StateChange { RestTurn = 2 } };
        // The order of the keys counts, not their values: after six others comes 38, and then 37.
        Assert.Equal([38, 37], states.GetDictionary().Keys.Select(state => (int)state).Skip(6).Take(2));
        Assert.Equal(2, states.GetAbnormalState(StateDetail.Miryou)!.RestTurn);
        Assert.Equal(0, new ResistBuff().GetAbnormalState(StateDetail.Ridatsu));
        Assert.Equal(4, new StatusBuff { Subayasa = 4 }.GetBuff(TypeEnum.Status.AGILITY));
    }

    /// <summary>
    /// The ticket matters only while the currency is null. The third case has both and is still
    /// paid in currency.
    /// </summary>
    [Theory]
    [InlineData(1, null, GachaConstant.RequiredCurrency.NONE)]
    [InlineData(2, null, GachaConstant.RequiredCurrency.FREE)]
    [InlineData(3, 830101, GachaConstant.RequiredCurrency.PAID)]
    [InlineData(null, 830101, GachaConstant.RequiredCurrency.TICKET)]
    public void A_draw_is_paid_in_currency_before_tickets(int? currency, int? ticket, GachaConstant.RequiredCurrency expected) =>
        Assert.Equal(expected, new GachaButton { RequiredCurrency = currency, RequiredGachaTicketId = ticket }.ParseRequiredCurrency());
}
