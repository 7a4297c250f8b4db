using System.Text;
using Orvane.Storyloom;
using Orvane.Storyloom.Command;

namespace Orvane.Tests;

/// <summary>Parser, control flow, variables and arguments, without a stage.</summary>
public class LanguageTests
{
    /// <summary>Runs a script whose command "say" notes its argument texts; "/" between spaces ends a line.</summary>
    static string Said(string script)
    {
        var (programs, variables, said) = (new Programs(), new Variables(), new List<string>());
        var state = new State(programs, null);
        var commands = new Commands(state, variables);
        commands.AddCommand("say", (args, _) => said.Add(string.Join('|', args)));
        commands.AddCommand("show", (args, _) => said.Add(TextFormater.FormatText(args[0], variables)));
        new EpisodeScriptLoader(programs, variables, commands).LoadScript(
            new TextAsset(Encoding.UTF8.GetBytes(script.Replace(" / ", "\n"))),
            "test"
        );
        state.Start();
        state.Exec();
        return string.Join(' ', said);
    }

    [Theory]
    [InlineData("say a / label: start / \tsay b ; ; / # c / 1 / say d;e", "b  d;e")]
    [InlineData("say a/* x / say y / */b\r\nsay c\rsay d", "ab c d")]
    [InlineData("say t=a,b, p=[[1,2],[3,4]], ids=[1, 2], e=", "t=a|b|p=[[1,2],[3,4]]|ids=[1, 2]|e=")]
    [InlineData("say a=[1] b=x] ,c=[2] \nsay d=x] ", "a=[1] b=x] |c=[2] d=x] ")]
    [InlineData("subtitle x / exits / label:title / say f={0} / return", "f=x")]
    [InlineData("say a / endif / say b", "a")]
    [InlineData("goto end / say a / label:end", "")]
    [InlineData(
        "sub A 1, 2 / say z={0} / exit / label:A / say x={1} / sub B 3 / say x={0} / return / label:B / say y={0} / return",
        "x=2 y=3 x={0} z={0}"
    )]
    [InlineData("sub A / say no / label:A / exit", "")]
    [InlineData("var int n=0 / label:again / say x / if n == 0 / set n=1 / goto again / endif", "x x")]
    [InlineData(
        "var float f=1.5 / var string s=Hi there / show {{s}}<br><quote>{f}} {_USERNAME} / set s=a b / show {s}",
        "{Hi}\n\"1.5} Default User Name a b"
    )]
    public void A_script_runs_its_lines_in_this_order(string script, string said) => Assert.Equal(said, Said(script));

    [Theory]
    [InlineData(1, "one end")]
    [InlineData(2, "two inner end")]
    [InlineData(3, "three end")]
    [InlineData(4, "other end")]
    public void Exactly_one_branch_of_an_if_runs(int n, string said) =>
        Assert.Equal(
            said,
            Said(
                $"var int n={n} / if n == 1 / say one / elif n == 2 / say two / if n > 5 / say no / else / say inner / endif / "
                    + "elif n <= 3 / say three / else / say other / endif / say end"
            )
        );

    [Theory]
    [InlineData("three == 3", true)]
    [InlineData("half == 1", false)]
    [InlineData("half < 1.9", false)]
    [InlineData("three > -1", false)]
    [InlineData("_SELECTION != 1", true)]
    [InlineData("word == \"はい\"", true)]
    [InlineData("word != はい", false)]
    [InlineData("word <= はい", false)]
    public void Conditions_compare_numbers_or_texts(string condition, bool holds) =>
        Assert.Equal(holds ? "yes" : "", Said($"var int three=3 / var float half=1.5 / var string word=はい / if {condition} / say yes"));

    [Theory]
    [InlineData("/* nothing */", "[ScriptNotFound] filename: \"test\" is empty")]
    [InlineData("label:a / label:a", "[EpisodeScript] label is duplicated [a]")]
    [InlineData("goto nowhere", "label not found. 'nowhere'")]
    [InlineData("sub A / label:A / return", "[SubRoutineError] return point stack is empty.")]
    [InlineData("if _SELECTION == yes", "[EpisodeScript] if condition leftType(True) MISMATCH rightType(False)")]
    [InlineData("fade.outt", "[Registry::GetCommand] Command not found: fade.outt")]
    [InlineData("var int _SELECTION=1", "[ScriptVM] \"_SELECTION\" is reserved")]
    [InlineData("label:a / var int n=1 / goto a", "[CommandParameter] Variable(n) was already declared")]
    [InlineData("var bool flag=true", "[CommandParameter] Variable Type not Supported: flag")]
    [InlineData("show {x}", "[EXTERNAL] Variable not found!! FieldName: x")]
    [InlineData("label:a / goto a", "[ScriptVM] 20000 instructions ran without a stop")]
    public void A_fault_has_its_message(string script, string message) =>
        Assert.Equal(message, Assert.Throws<StoryloomException>(() => Said(script)).Message);

    [Fact]
    public void Endless_nesting_is_a_fault_and_no_stack_overflow() =>
        Assert.Throws<StoryloomException>(() => Said(string.Concat(Enumerable.Repeat("if 1 == 1\n", 100_000))));

    [Fact]
    public void The_backlog_keeps_its_newest_entries()
    {
        var log = new EpisodeLog();
        for (int i = 0; i <= EpisodeLog.EpisodeLogMax; i++)
            log.Enqueue($"{i}");
        Assert.StartsWith("1\n\n2\n", log.GetAll());
    }

    [CommandManifest("sample")]
    sealed class Sample : CommandBase<Sample.Argument>
    {
        public sealed class Argument
        {
            [IsRequired]
            public int count;
            public Color color;
            public LoopType loop;
            public string[]? ids;
            public (float, float)[]? way;
            public (string, string)[]? pairs;
            public float size = 2;
        }

        public override void Execute(Argument argument) { }
    }

    [Fact]
    public void Arguments_fill_the_fields_by_their_types()
    {
        var read = new Sample().Parse([
            "count=1",
            "count= -2 ",
            "color=#ff000000",
            "loop=1",
            "ids=[100, 200]",
            "way=[[0,0], [1.5, -2]]",
            "pairs=[[a,b],[c, d]]",
        ]);
        Assert.Equal((-2, new Color(1, 0, 0, 0), LoopType.Yoyo, 2f), (read.count, read.color, read.loop, read.size));
        Assert.Equal(["100", "200"], read.ids!);
        Assert.Equal([(0f, 0f), (1.5f, -2f)], read.way!);
        Assert.Equal([("a", "b"), ("c", "d")], read.pairs!);
    }

    [Theory]
    [InlineData("count=1|b", "[ArgumentFormatError::InvalidFormat] b is not \"<name>=<value>\"")]
    [InlineData("count=1 size=2", "[ArgumentFormatError::NotSeparated] count=1 size=2 is not separated with ','")]
    [InlineData(
        "count =1",
        "[ArgumentFormatError::RequiredArgumentIsNotSet] \"count\" is required\n[Usage] :sample count=<Int32> color=<Color> loop=<LoopType>[ Restart | Yoyo | Incremental ] ids=<String[]> "
    )]
    [InlineData("count=1|speed=2", "[ArgumentNotFound] speed\n[Usage]")]
    [InlineData("count=1|color=#ff0000", "[InvalidArgument] \"#ff0000\" is not <Color>\n[Usage]")]
    [InlineData("count=1|loop=yoyo", "[InvalidArgument] \"yoyo\" is not <LoopType>")]
    [InlineData("count=1|size=NaN", "[InvalidArgument] \"NaN\" is not <Single>")]
    [InlineData("count=1|ids=100", "[ParseArrayError]100")]
    public void A_faulty_argument_has_its_message(string args, string message) =>
        Assert.StartsWith(message, Assert.Throws<CommandParseArgumentException>(() => new Sample().Parse(args.Split('|'))).Message);

    [Fact]
    public void A_usage_text_lists_shared_arguments_in_the_commands_own_order() =>
        Assert.Equal(
            "[Usage] :cameraEffect.mosaic factor=<Single> duration=<Single> isReverse=<Boolean> ",
            new CommandCameraEffect.Mosaic().GetUsage()
        );

    [Fact]
    public void The_last_target_and_file_stand_in()
    {
        new CommandActor.Create().Parse(["name=hero", "masterId=1"]);
        Assert.Equal("hero", new CommandActor.Move().Parse([]).target);
        new CommandActor.Move().Parse(["target=villain"]);
        Assert.Equal("villain", new CommandTween.Jump().Parse([]).target);
        new CommandSe.Play().Parse(["file=se_a"]);
        Assert.Equal("se_a", new CommandBgm.Play().Parse([]).file);
        Assert.Equal("", new CommandFloatingBox.Up.On().Parse(["file="]).file);
        Assert.Throws<CommandParseArgumentException>(() => new CommandBgm.Play().Parse([]));
    }
}
