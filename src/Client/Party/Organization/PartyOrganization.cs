/*
 * Shows the player's parties as pages of a carousel and leads from each member to the screens that
 * change it. ScrollRect holds the list and answers the carousel's callbacks: it fills a page from
 * the party with the same index, fades it, and releases its portraits at the end. ScrollContent is
 * one such page, which creates its Member objects and connects their buttons. Choices are passed
 * on through PartyAction, as the current party or member index, before another pane opens.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>The parties as pages of five members each.</summary>
public static class PartyOrganization
{
    /// <summary>Turns from party to party. The page that comes in is the party to be edited.</summary>
    public sealed class ScrollRect : Component, IBeginPageScrollHandler, IInitializePageHandler, IFinalizePageHandler, IFadePageHandler
    {
        [Inject]
        PartyAction partyAction = null!;

        List<Party> list = [];

        public OrderedSubject<int> ScrollStarted { get; } = new();

        public FadableScrollRect PartyScrollRect => Need<FadableScrollRect>();

        public ScrollContent CurrentPage => PartyScrollRect.CurrentPage.Content.Need<ScrollContent>();

        /// <param name="fillsNeighboursLater">As in the carousel: a party takes half a frame to make.</param>
        public void Initialize(List<Party> list, int index, bool fillsNeighboursLater)
        {
            // The list has to be in place before the carousel is initialized, because
            // OnInitializePage reads it when a page is to be filled.
            this.list = list;
            PartyScrollRect.FillsNeighboursLater = fillsNeighboursLater;
            PartyScrollRect.Initialize(list.Count, index);
        }

        void IBeginPageScrollHandler.OnBeginPageScroll(ScrollablePage page)
        {
            // The index is set before the event goes out: the pane that listens reads the current
            // party from the store and would otherwise show the one being left.
            partyAction.SetCurrentPartyIndex(page.Index);
            ScrollStarted.OnNext(page.Index);
        }

        void IInitializePageHandler.OnInitializePage(ScrollablePage page)
        {
            // A page beyond the end of the list is left unfilled.
            if (page.Index < list.Count)
                page.Content.Get<ScrollContent>()?.Initialize(list[page.Index]);
        }

        void IFinalizePageHandler.OnFinalizePage(ScrollablePage page) => page.Content.Get<ScrollContent>()?.ReleasePictures();

        void IFadePageHandler.OnPageFade(ScrollablePage page, float value) => page.Content.Get<ScrollContent>()?.Fade(value);

        void IFadePageHandler.OnFadeFinished() { }

        protected override void OnDisabled() => PartyScrollRect.FinalizeScroll();

        public static ScrollRect Build()
        {
            var carousel = Pages.Make<FadableScrollRect>(ScrollContent.Build());
            carousel.arrowL!.At(Pin.BottomLeft, 120, -22);
            carousel.arrowR!.At(Pin.BottomRight, 120, -22);
            return carousel.GameObject.Add<ScrollRect>();
        }
    }

    /// <summary>One party: its members side by side, and the formation that they stand in.</summary>
    public sealed class ScrollContent : Component
    {
        const float HEIGHT = 964;

        [Inject]
        PartyAction partyAction = null!;

        [Inject]
        PaneManager paneManager = null!;

        [Inject]
        DialogManager dialogManager = null!;

        [Inject]
        PartyStore partyStore = null!;

        [Inject]
        Member.Factory memberFactory = null!;

        public RectTransform memberListTransform = null!;
        public Text formationName = null!;
        public StandardButton positionChangeButton = null!;
        public CanvasGroup canvasGroup = null!;

        /// <summary>
        /// In the order of the party's members, so an index here is also the place in the party.
        /// Empty until Initialize has run.
        /// </summary>
        public Member[] Members { get; private set; } = [];

        public void Initialize(Party party)
        {
            // A page can be filled again with another party, so the members of the last one are
            // removed before new ones are made.
            memberListTransform.DestroyChildren();
            Members = [.. party.Members.Select((_, i) => Show(party, i))];
            formationName.Value = party.Formation!.Name;
            positionChangeButton.OnClick(() => paneManager.ChangePane<PartyPositionPane>());
        }

        /// <summary>
        /// Creates the member at one place and ties its buttons to that index. The portrait has two
        /// uses: a click changes the style, a long press opens the details, as the detail button
        /// does.
        /// </summary>
        Member Show(Party party, int index)
        {
            var member = memberFactory.Create(memberListTransform);
            member.Initialize(party, index);
            member.style.changeButton.OnClick(() => Edit<PartyStylePane>(index));
            member.equipment.changeButton.OnClick(() => Edit<PartyEquipmentPane>(index));
            member.skill.changeButton.OnClick(() => Edit<PartySkillPane>(index));
            member.style.changeButton.OnLongPress(OpenDetail);
            member.style.detailButton.OnClick(OpenDetail);
            return member;

            // The party is read from the store at the moment of the press, not taken from the
            // parameter, so the dialog gets the members that are current then.
            void OpenDetail() => PartyMemberDialog.Open(dialogManager, partyStore.CurrentParty!.Members, index);
        }

        void Edit<T>(int index)
            where T : PaneBase
        {
            // The index must be set first, so that the pane that opens finds the right member to
            // edit.
            partyAction.SetCurrentMemberIndex(index);
            paneManager.ChangePane<T>();
        }

        public void ReleasePictures()
        {
            // Members that have been destroyed in the meantime are passed over.
            foreach (var member in Members)
                member.Alive()?.Clear();
        }

        /// <summary>Only a fully visible page takes touches.</summary>
        public void Fade(float value) => (canvasGroup.Alpha, canvasGroup.Interactable) = (value, value >= 1);

        public static ScrollContent Build()
        {
            var page = Stack.Free("Party").Sized(Page.WIDTH, HEIGHT + Page.ExtraHeight).GameObject.Add<ScrollContent>();
            page.canvasGroup = page.GameObject.Add<CanvasGroup>();
            var formation = Stack.Across(
                Theme.Gap,
                Skin.Formation.Make(),
                Label.Remark("陣形").Fitted(),
                page.formationName = Label.Of(Theme.Heading with { Size = TextSize.Large }).Growing()
            );
            // This is the fourth of the stretched gaps; the other three lie between the parts of a
            // Member. With 160 extra height, each gap grows by 20, which makes 80, and the
            // formation map takes the other 80.
            var column = Stack.Column(
                Theme.Gap + Member.ExtraGap,
                page.memberListTransform = Stack.Row(Theme.NarrowGap).Rect,
                Stack.Row(
                    Theme.Gap,
                    Skin.Panel.Make(formation.Filling(20, 0, 20)).High(72).Growing(),
                    page.positionChangeButton = Buttons.Plain("配置変更").Sized(230, 76).Named("PositionChangeButton")
                )
            );
            return page.With(column.Wide(Page.WIDTH).At(Pin.Top, 0, 6));
        }
    }
}
