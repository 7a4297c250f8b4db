using Orvane.Battle;
using Orvane.Manager;
using Orvane.Title;

namespace Orvane.Tests;

public sealed class BackKeyTests
{
    [Fact]
    public void The_back_key_answers_every_question_as_the_button_that_declines()
    {
        using var game = new PlayedGame();
        var dialogs = game.Get<DialogManager>();
        string answer = "";
        void Yes() => answer += "yes";
        void No() => answer += "no";
        foreach (
            var (name, open) in new (string, Action)[]
            {
                (nameof(YesNoDialog), () => dialogs.OpenDialog<YesNoDialog, YesNoDialog.Argument>(new() { onSubmit = Yes, onCancel = No })),
                (nameof(BattleRetireDialog), () => dialogs.OpenDialog<BattleRetireDialog, BattleRetireDialog.Argument>(new(Yes, No))),
                (nameof(DataConnectionDialog), () =>
                    dialogs.OpenDialog<DataConnectionDialog, DataConnectionDialog.Argument>(new() { onSubmit = Yes, onCancel = No })
                ),
                (nameof(TermsOfServiceDialog), () =>
                    dialogs.OpenDialog<TermsOfServiceDialog, TermsOfServiceDialog.Argument>(
                        new() { agreeAction = Yes, disAgreeAction = No }
                    )
                ),
            }
        )
        {
            answer = "";
            open();
            game.Drive($"dialog {name}\nwait 0.5\nback\nunseen {name}");
            Assert.Equal((name, "no"), (name, answer));
        }
    }
}
