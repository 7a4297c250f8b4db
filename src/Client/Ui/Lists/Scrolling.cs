namespace Orvane.UI;

/// <summary>One measure for lists in both directions: how far the content has gone from its start, up or to the left.</summary>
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

        /// <summary>How far the content has to go on until this item stands on the target.</summary>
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
