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

        public void Initialize(List<Party> list, int index)
        {
            this.list = list;
            PartyScrollRect.Initialize(list.Count, index);
        }

        void IBeginPageScrollHandler.OnBeginPageScroll(ScrollablePage page)
        {
            partyAction.SetCurrentPartyIndex(page.Index);
            ScrollStarted.OnNext(page.Index);
        }

        void IInitializePageHandler.OnInitializePage(ScrollablePage page)
        {
            if (page.Index < list.Count)
                page.Content.Get<ScrollContent>()?.Initialize(list[page.Index]);
        }

        void IFinalizePageHandler.OnFinalizePage(ScrollablePage page) => page.Content.Get<ScrollContent>()?.GivePicturesBack();

        void IFadePageHandler.OnPageFade(ScrollablePage page, float value) => page.Content.Get<ScrollContent>()?.Fade(value);

        void IFadePageHandler.OnFadeFinished() { }

        protected override void OnDisabled() => PartyScrollRect.FinalizeScroll();

        public static ScrollRect Build()
        {
            var carousel = Pages.Make<FadableScrollRect>(ScrollContent.Build());
            carousel.arrowL!.At(0, 0, 60, -24);
            carousel.arrowR!.At(1, 0, -60, -24);
            return carousel.GameObject.Add<ScrollRect>();
        }
    }

    /// <summary>One party: its members side by side, and the formation that they stand in.</summary>
    public sealed class ScrollContent : Component
    {
        const float WIDTH = 712,
            HEIGHT = 938;

        [Inject]
        PartyAction partyAction = null!;

        [Inject]
        PaneManager paneManager = null!;

        [Inject]
        Member.Factory memberFactory = null!;

        public RectTransform memberListTransform = null!;
        public Text formationName = null!;
        public StandardButton positionChangeButton = null!;
        public CanvasGroup canvasGroup = null!;

        public Member[] Members { get; private set; } = [];

        public void Initialize(Party party)
        {
            memberListTransform.Clear();
            Members = [.. party.Members.Select((_, i) => Show(party, i))];
            formationName.Value = party.Formation!.Name;
            positionChangeButton.OnClick(() => paneManager.ChangePane<PartyPositionPane>());
        }

        Member Show(Party party, int index)
        {
            var member = memberFactory.Create(memberListTransform);
            member.Initialize(party, index);
            member.style.changeButton.OnClick(() => Edit<PartyStylePane>(index));
            member.equipment.changeButton.OnClick(() => Edit<PartyEquipmentPane>(index));
            member.skill.changeButton.OnClick(() => Edit<PartySkillPane>(index));
            return member;
        }

        void Edit<T>(int index)
            where T : PaneBase
        {
            partyAction.SetCurrentMemberIndex(index);
            paneManager.ChangePane<T>();
        }

        public void GivePicturesBack()
        {
            foreach (var member in Members)
                member.Alive()?.Clear();
        }

        /// <summary>Only a page that has wholly come takes touches.</summary>
        public void Fade(float value) => (canvasGroup.Alpha, canvasGroup.Interactable) = (value, value >= 1);

        public static ScrollContent Build()
        {
            var page = Stack.Free("Party").Sized(WIDTH, HEIGHT).GameObject.Add<ScrollContent>();
            page.canvasGroup = page.GameObject.Add<CanvasGroup>();
            var members = Stack.Row(6).Sized(WIDTH, Member.HEIGHT).At(0.5f, 1);
            page.memberListTransform = members.Rect;
            page.formationName = Label.Of(Theme.Heading with { Size = 26 }).Filling(160, 0, 20);
            page.positionChangeButton = Buttons.Plain("配置変更").Sized(230, 72).At(1, 0, -4).Named("PositionChangeButton");
            var formation = Skin
                .Panel.Make(Label.Remark("陣形").Sized(60, 36).At(0, 0.5f, 80), Skin.Arena.Make().At(0, 0.5f, 20), page.formationName)
                .Sized(462, 68)
                .At(0, 0, 4, 2);
            return page.With(members, formation, page.positionChangeButton);
        }
    }
}
