/*
 * Checks that master tables survive being turned into bytes and back, that bad data is refused,
 * and that lookups, quests and formations answer as expected. The round trip works by reflection
 * over every table: Filled invents rows with recognisable values, and Text writes rows out so that
 * two object graphs can be compared. A new table or field is thereby covered without a change
 * here, as long as Filled can make its type.
 */
using System.Collections;
using Orvane.Model;

namespace Orvane.Content.Tests;

using Orvane.Model.Master;

public class TableTests
{
    [Fact]
    public void Every_field_of_every_table_survives_delivery()
    {
        var sent = new Tables();
        Assert.NotEmpty(sent.All);
        foreach (var table in sent.All)
        {
            // One counter runs through both rows of a table, so numbers and texts all differ and
            // swapped fields or rows show up.
            int next = 1;
            var rows = Array.CreateInstance(table.RowType, 2);
            for (int i = 0; i < rows.Length; i++)
                rows.SetValue(Filled(table.RowType, ref next), i);
            // The array is wrapped in another so that reflection passes it as one argument instead
            // of spreading its rows.
            table.GetType().GetMethod("SetObjectArray")!.Invoke(table, [rows]);

            var received = (ArrayContainer)Activator.CreateInstance(table.GetType())!;
            received.FromBytes(table.ToBytes());

            // Equal bytes alone would not reveal a field that is never written, which is why the
            // rows are compared as well.
            Assert.Equal(table.ToBytes(), received.ToBytes());
            // Each kind of quest delivers only its share of the common fields.
            if (!table.RowType.IsSubclassOf(typeof(QuestModel)))
                Assert.Equal(Text(table.Rows), Text(received.Rows));
        }
    }

    [Fact]
    public void Damaged_and_foreign_data_is_refused_and_changes_nothing()
    {
        var table = new SpeechContainer();
        table.SetObjectArray([
            new()
            {
                id = 7,
                speech_group_id = 3,
                text = "ただいま",
            },
            new() { id = 8, text = "おかえり" },
        ]);
        byte[] good = table.ToBytes();

        var reader = new SpeechContainer();
        reader.FromBytes(good);
        // Tries every shorter length, the empty one included. The same reader is used throughout,
        // so the last two assertions prove that none of the refusals disturbed the rows it had
        // loaded.
        for (int length = 0; length < good.Length; length++)
            Assert.Throws<InvalidDataException>(() => reader.FromBytes(good[..length]));
        // One byte too many is refused as well, and so are the intact bytes of another table.
        Assert.Throws<InvalidDataException>(() => reader.FromBytes([.. good, 0]));
        Assert.Throws<InvalidDataException>(() => new MarqueeContainer().FromBytes(good));
        Assert.Equal("ただいま", reader.GetById(7)!.text);
        Assert.Equal(2, reader.ObjectArray.Length);
    }

    [Fact]
    public void The_later_of_two_rows_with_one_id_is_found()
    {
        var table = new ChapterContainer();
        table.SetObjectArray([new() { id = 5, title = "前" }, new() { id = 5, title = "後" }]);
        Assert.Equal("後", table.GetById(5)!.title);
        Assert.Null(table.GetById(6));
    }

    [Fact]
    public void Quests_answer_alike_whatever_their_kind()
    {
        // Held as IQuest so that the shared view is tested: three lists that run in step, entry i
        // of each describing reward i.
        IQuest main = new MainQuest
        {
            first_rewards =
            [
                new()
                {
                    type = 14,
                    id = 1001,
                    quantity = 1,
                },
                new()
                {
                    type = 3,
                    id = 2001,
                    quantity = 40,
                },
            ],
        };
        Assert.Equal([14, 3], main.FirstRewardTypes);
        Assert.Equal([1001, 2001], main.FirstRewardIds);
        Assert.Equal([1, 40], main.FirstRewardQuantities);

        // No field is set, so these answers come from the kind of quest and its defaults.
        IQuest daily = new DailyQuest();
        Assert.Equal((QuestCategory.Daily, QuestType.Battle, Difficulty.Normal), (daily.QuestCategory, daily.QuestType, daily.Difficulty));
    }

    [Fact]
    public void Cells_of_a_formation_lie_where_figures_stand()
    {
        // Positions are float arithmetic, so they are compared by distance and not for equality.
        var near = (System.Numerics.Vector3 a, System.Numerics.Vector3 b) => Assert.True((a - b).Length() < 0.0001f, $"{a} is not {b}");
        near(new(0.7f, 2.2f, 0.05f), Formation.GetPlayerPosition(0, 0));
        near(new(0.804f, 2.088f, -0.35f), Formation.GetPlayerPosition(2, 1));
        near(new(-3.24f, 2.2f, 0.05f), Formation.GetEnemyPosition(1, 0));
    }

    /// <summary>
    /// Builds a value of any type used in a row, calling itself for list items and fields; ref lets
    /// the nested calls advance the same counter. Floats get an added half, so a cut to whole
    /// numbers is noticed. Enums may receive numbers without a name. Other types need a constructor
    /// without parameters, and a type that contained itself would never end.
    /// </summary>
    static object Filled(Type type, ref int next)
    {
        if (type == typeof(string))
            return $"文{next++}";
        if (type == typeof(float))
            return next++ + 0.5f;
        if (type == typeof(bool))
            return true;
        if (type == typeof(int))
            return next++;
        if (type.IsEnum)
            return Enum.ToObject(type, next++);
        object made = Activator.CreateInstance(type)!;
        if (made is IList list)
            for (int i = 0; i < 3; i++)
                list.Add(Filled(type.GenericTypeArguments[0], ref next));
        else
            foreach (var field in type.GetFields())
                if (!field.IsStatic)
                    field.SetValue(made, Filled(field.FieldType, ref next));
        return made;
    }

    /// <summary>
    /// Gives a row such as {id=1,text=文2}, since the row objects are compared by content and not by
    /// identity. Strings are matched before IEnumerable, or they would be taken apart into
    /// characters. Null and the empty string look the same here.
    /// </summary>
    static string Text(object? value) =>
        value switch
        {
            null => "",
            string or int or float or bool or Enum => value.ToString()!,
            IEnumerable items => "[" + string.Join(",", items.Cast<object>().Select(Text)) + "]",
            _ => "{"
                + string.Join(",", value.GetType().GetFields().Where(f => !f.IsStatic).Select(f => f.Name + "=" + Text(f.GetValue(value))))
                + "}",
        };
}
