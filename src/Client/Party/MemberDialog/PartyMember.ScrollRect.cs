/*
 * Connects a carousel of portraits with a list of members. Build puts the pager on the carousel's
 * own object, where it handles the paging events. Initialize stores the list and starting index,
 * and OnEnabled starts the carousel from them; OnDisabled ends it. As a page comes in, the index
 * is stored and passed to the owner, so enabling the pager again resumes at that member.
 */
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

static partial class PartyMember
{
    /// <summary>Pages through the members' portraits. It holds their pictures only while it is shown.</summary>
    public sealed class ScrollRect : Component, IBeginPageScrollHandler, IInitializePageHandler, IFinalizePageHandler, IFadePageHandler
    {
        public FadableScrollRect carousel = null!;

        List<EquippedStyle>? list;
        int index;
        Action<int>? onScrollStart;

        public static ScrollRect Build(float width, float height)
        {
            var page = Portrait.Build(width, height, hasFigure: false);
            // OnPageFade needs this group on each page to set its opacity.
            page.GameObject.Add<CanvasGroup>();
            var carousel = Pages.Make<FadableScrollRect>(page);
            // Below the face.
            carousel.arrowL!.At(Pin.BottomLeft, -16, 48);
            carousel.arrowR!.At(Pin.BottomRight, -8, 48);
            var pager = carousel.GameObject.Add<ScrollRect>();
            pager.carousel = carousel;
            return pager;
        }

        /// <param name="onScrollStart">Gets the index of the member that is coming in.</param>
        public void Initialize(List<EquippedStyle> list, int index, Action<int> onScrollStart)
        {
            (this.list, this.index, this.onScrollStart) = (list, index, onScrollStart);
            // If the component is already live, OnEnabled won't come by itself for the new list,
            // so it is called here.
            if (IsLive)
                OnEnabled();
        }

        protected override void OnEnabled()
        {
            // Being enabled before Initialize is harmless: without a list there is nothing to page
            // through.
            if (list != null)
                carousel.Initialize(list.Count, index);
        }

        protected override void OnDisabled() => carousel.FinalizeScroll();

        public void SetImageColor(Color color)
        {
            foreach (var portrait in AllInChildren<Portrait>(true))
                portrait.picture.Tint = color;
        }

        /// <summary>
        /// The assignment is part of the argument, so the index is stored before the owner hears of
        /// it. With a null callback it would be skipped too.
        /// </summary>
        void IBeginPageScrollHandler.OnBeginPageScroll(ScrollablePage page) => onScrollStart?.Invoke(index = page.Index);

        void IInitializePageHandler.OnInitializePage(ScrollablePage page) =>
            page.Content.Need<Portrait>().Show(list![page.Index].StyledCharacter.Style);

        /// <summary>
        /// A page without a portrait is passed over here, while showing one requires it.
        /// </summary>
        void IFinalizePageHandler.OnFinalizePage(ScrollablePage page) => page.Content.Get<Portrait>()?.Clear();

        void IFadePageHandler.OnPageFade(ScrollablePage page, float value) => page.Content.Need<CanvasGroup>().Alpha = value;

        void IFadePageHandler.OnFadeFinished() { }
    }
}
