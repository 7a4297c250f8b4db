/*
 * Tests shared controls one at a time: skill lists, a lockable button, a nested template, the
 * equipment table and the inquiry dialog. Most tests build a control, pass it to Show, which puts
 * a copy under the current view, and then read or tap that copy. Master rows are picked by the
 * property that a test needs instead of by id, so the tests rest on such rows existing and not on
 * their place in the table.
 */
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Tests.Parties;
using Orvane.UI;

namespace Orvane.Tests.Details;

/// <summary>Shared controls that need the game's services, each on a canvas over the town.</summary>
public sealed class KitTests : IDisposable
{
    readonly PlayedGame game = new("new");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The part becomes a template on a sheet, and the sheet is cloned under the current view.
    /// Callers must go on with the returned component, since the one they passed in is not the one
    /// on screen. Two frames pass first, so the clone has been through the frame loop when it is
    /// read.
    /// </summary>
    T Show<T>(T part)
        where T : Component
    {
        var sheet = Screens.Sheet("Sheet", order: 20).Rect.With(part);
        var shown = GameObject.Instantiate(sheet.GameObject, game.Get<ViewManager>().CurrentView!.GameObject);
        game.Drive("frames 2");
        return shown.GetInChildren<T>()!;
    }

    [Fact]
    public void An_allys_skills_leave_out_the_plain_attack_and_lead_to_their_details()
    {
        var skill = SkillContainer.Array.First(row => row.consume_bp == 5);
        var attack = SkillContainer.Array.First(row => row.normal_attack);
        var panel = Show(SkillInfoPanel.Build(560, 400));
        var enemy = EnemyContainer.Array.First(row => row.skills.Count > 1);
        panel.InitializeEnemy(enemy.id);
        // An enemy may list a skill more than once; the panel shows each id a single time.
        Assert.Equal(enemy.skills.DistinctBy(entry => entry.id).Count(), panel.AllInChildren<BattleSkillListItem>().Count);

        // Two skills go in, the plain attack and an inherited one awakened twice, and only the
        // second may appear.
        panel.InitializeAlly(
            new Ally
            {
                Skills =
                [
                    new() { SkillId = attack.id },
                    new()
                    {
                        SkillId = skill.id,
                        Kakusei = 2,
                        Inherited = true,
                    },
                ],
            }
        );
        var shown = Assert.Single(panel.AllInChildren<BattleAllySkillListItem>());
        // The cost shown is the master's 5 less one for each awakening: 5 - 2 = 3.
        Assert.Equal((skill.name, "3"), (shown.nameText.Value, shown.bpText.Value));
        // The second visit checks that reopening the dialog fills it afresh: rows left over from
        // the first would break Assert.Single.
        for (int visit = 0; visit < 2; visit++)
        {
            game.Drive("tap InfoButton\ndialog BattleSkillInfoDialog");
            var row = Assert.Single(game.Find<BattleSkillInfoDialog>().AllInChildren<SkillThumbnailWithDetail>());
            Assert.Equal(skill.name, row.skillName.Value);
            Assert.NotNull(row.GetInChildren<InheritSkillIcon>());
            game.Drive("tap CloseArea\nwait 0.5");
        }
    }

    [Fact]
    public void A_locked_skill_tells_how_it_is_learnt()
    {
        var spell = SkillContainer.Array.First(row => row.IsSpell);
        var defence = SkillContainer.Array.First(row => !row.IsSpell && row.skill_motion == SkillMotion.Defence);
        // Spells are learnt by winning and defence skills by being attacked. The hint must show
        // only while the skill is not mastered.
        foreach (var (skill, way) in new[] { (spell, "勝つと"), (defence, "攻撃されると") })
        foreach (bool isMastered in new[] { false, true })
        {
            // The status is made up on the spot, so both states can be tested whatever the player
            // owns.
            game.Get<DialogManager>().OpenDetail(new SkillStatus { SkillId = skill.id, Mastered = isMastered });
            game.Drive($"dialog BattleSkillInfoDialog\n{(isMastered ? "unseen" : "see")} \"{way}\"\ntap CloseArea\nwait 0.5");
        }
    }

    [Fact]
    public void A_locked_button_names_its_quest_and_opens_its_dialog_after_the_effect()
    {
        var lockable = Show(LockableButton.Build(Buttons.Plain("能力値").Opening<StatusDescriptionDialog>()));
        // Difficulty is read through IQuest, hence the cast inside the filter.
        IQuest quest = MainQuestContainer.Array.First(row => ((IQuest)row).Difficulty == Difficulty.Hard);
        lockable.LockByQuest(quest);
        Assert.Equal(($"{quest.Name}\n(Hard)をクリアで解放", false), (lockable.unlockCondition.Value, lockable.Button.Interactable));

        bool hasEnded = false;
        // The callback marks the end of the effect. Only after it may the cover be gone and the
        // button open its dialog, so the script has to wait for it.
        lockable.UnlockWithEffect(() => hasEnded = true);
        game.Until(() => hasEnded);
        game.Drive("unseen LockCover\ntap \"能力値\"\ndialog StatusDescriptionDialog");
    }

    [Fact]
    public void A_nested_template_is_replaced_and_its_labels_fade_with_its_image()
    {
        // The template is a panel image with a text inside. The image's material carries the fade
        // texture, and RichTextBindAlphaTex has to hand it on to the text.
        var card = Skin.Panel.Make(Label.Body("幕"));
        card.Material = new Material("Orvane/FadeImage");
        card.Material.Set("_FadeTex", Texture.White);
        card.GameObject.Add<RichTextBindAlphaTex>();
        var place = Stack.Free("Place").GameObject.Add<NestedPrefab>();
        place.prefab = card.GameObject;

        place = Show(place);
        var first = place.GetComponentFromChild<Image>();
        // Instantiating a second time must replace the first copy: exactly one image remains, and
        // it is another object than before.
        place.InstantiateGameObject(card.GameObject);
        Assert.NotSame(first, Assert.Single(place.AllInChildren<Image>()));
        Assert.Same(Texture.White, place.GetInChildren<Text>()!.Material!.GetTexture("_FadeTex"));
    }

    [Fact]
    public void The_equipment_table_shows_what_a_members_pieces_add()
    {
        game.OpenParties();
        var member = game.Store.CurrentParty!.Members[0];
        // The weapon is chosen for a bonus above zero, as otherwise the expected difference could
        // come to nothing. Both calls of Strong give the same row, because First walks the same
        // array.
        member.ChangeWeapon(new Model.Weapon(Strong(), new WeaponDetail(Strong())));
        var table = Show(EquipmentStatus.Build(560));
        table.Initialize(member);
        // The bonus is the member's total less the value of the styled character alone, so it
        // covers all that the pieces add and not just the new weapon.
        Assert.Equal($"+{member.Wanryoku - member.StyledCharacter.Wanryoku}", table["腕力"].value.Value);

        static Model.Master.Weapon Strong() =>
            WeaponContainer.Array.First(row => new Model.Weapon(row, new WeaponDetail(row)).AddWanryoku > 0);
    }

    /// <summary>
    /// The dialog is opened while the server is down and offers to load again. Once the server is
    /// back, one tap must be enough to reach the send button.
    /// </summary>
    [Fact]
    public void The_inquiry_is_posted_again_after_it_failed() =>
        game.Drive(
            """
            server stop
            open InquiryDialog
            see "もう一度読みこむ"
            server start
            tap "もう一度読みこむ"
            see "送る"
            """
        );
}
