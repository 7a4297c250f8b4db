/*
 * Checks how a Dispatcher brings what an action triggers to the stores that listen to the action's
 * class. The two stores register through ListenTo in their constructors and write what they hear
 * into a list given to them, so the tests can compare calls, values and order. xUnit creates the
 * class anew for each test, so the dispatcher starts without listeners.
 */
using Orvane.Flux;
using Orvane.Model.Api;

namespace Orvane.Tests;

public class DispatcherTests
{
    sealed class TalkAction(Dispatcher dispatcher) : ActionBase(dispatcher);

    sealed class EarStore : StoreBase
    {
        readonly List<string> heard;

        public EarStore(Dispatcher dispatcher, List<string> heard)
            : base(dispatcher)
        {
            this.heard = heard;
            ListenTo<TalkAction>();
        }

        public void OnNothing() => heard.Add("nothing");

        public void OnTwo(int number, string text) => heard.Add($"{number} {text}");

        public void OnRecords(Reward[] rewards) => heard.Add($"{rewards.Length} rewards");

        public void OnUnwritten() => throw new NotImplementedException();
    }

    sealed class SecondStore : StoreBase
    {
        readonly List<string> heard;

        public SecondStore(Dispatcher dispatcher, List<string> heard)
            : base(dispatcher)
        {
            this.heard = heard;
            ListenTo<TalkAction>();
        }

        public void OnNothing() => heard.Add("second");
    }

    readonly Dispatcher dispatcher = new();
    readonly List<string> heard = [];

    [Fact]
    public void A_call_finds_the_handler_of_its_name_with_its_values()
    {
        _ = new EarStore(dispatcher, heard);
        var action = new TalkAction(dispatcher);
        action.Trigger(nameof(EarStore.OnNothing));
        action.Trigger(nameof(EarStore.OnTwo), 7, "七");
        action.Trigger(nameof(EarStore.OnRecords), new Reward[3]);
        // Neither store has such a handler. The trigger must pass without an exception and leave
        // no trace in the list.
        action.Trigger("OnUnheard", 1, 2, 3);
        Assert.Equal(["nothing", "7 七", "3 rewards"], heard);
    }

    [Fact]
    public void A_newer_store_takes_the_place_of_the_older_one_of_its_class()
    {
        List<string> old = [],
            others = [];
        _ = new EarStore(dispatcher, old);
        _ = new SecondStore(dispatcher, others);
        // Takes over from the first EarStore, whose list stays empty. SecondStore is of another
        // class and keeps listening. "nothing" is heard before "second" although this store came
        // last, so it also inherits the older one's turn.
        _ = new EarStore(dispatcher, others);
        new TalkAction(dispatcher).Trigger(nameof(EarStore.OnNothing));
        Assert.Empty(old);
        Assert.Equal(["nothing", "second"], others);
    }

    [Fact]
    public void A_handler_that_is_not_written_yet_is_named()
    {
        _ = new EarStore(dispatcher, heard);
        var error = Assert.Throws<Exception>(() => new TalkAction(dispatcher).Trigger(nameof(EarStore.OnUnwritten)));
        // The key is the action's class name followed by the handler's name without "On".
        Assert.StartsWith("[EarStore::ListenTo<TalkAction>()] the key \"TalkActionUnwritten\" Is Invalid\n", error.Message);
    }
}
