namespace Orvane.UI;

/// <summary>The scroll offset of vertical and horizontal lists alike: how far the content has moved from its start, up or to the left.</summary>
static class Scrolling
{
    extension(ScrollRect scroll)
    {
        public float Scrolled
        {
            get => scroll.Vertical ? scroll.Content!.AnchoredPosition.Y : -scroll.Content!.AnchoredPosition.X;
            set
            {
                var place = scroll.Content!.AnchoredPosition;
                scroll.Content.AnchoredPosition = scroll.Vertical ? place with { Y = value } : place with { X = -value };
            }
        }

        /// <summary>The remaining scroll distance until this item is on the target.</summary>
        public float WayTo(Transform item, Transform target)
        {
            var window = scroll.Content!.Parent!;
            var way = window.WorldToLocal(target.Position) - window.WorldToLocal(item.Position);
            return scroll.Vertical ? way.Y : -way.X;
        }

        public Tween ScrollTo(float scrolled, float seconds) =>
            (scroll.Vertical ? scroll.Content!.SlideYTo(scrolled, seconds) : scroll.Content!.SlideXTo(-scrolled, seconds)).Eased(
                Ease.OutQuart
            );
    }
}
