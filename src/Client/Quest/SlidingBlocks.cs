namespace Orvane.Quest;

/// <summary>A list and its tabs, which slide in from one side of the screen and out to the same.</summary>
/// <param name="outside">Their local x while they are off the screen.</param>
sealed class SlidingBlocks(Transform list, Transform tabs, float outside)
{
    const float SECONDS = 0.5f;

    Tween? listTween,
        tabsTween;

    public void Slide(bool frameIn, Action callback)
    {
        Put(frameIn ? outside : 0);
        float end = frameIn ? 0 : outside;
        tabsTween = tabs.MoveXTo(end, SECONDS).Eased(Ease.Linear);
        listTween = list.MoveXTo(end, SECONDS).Eased(Ease.Linear).OnCompleted(callback);
    }

    /// <summary>Ends a running slide without its callback.</summary>
    public void Put(float x)
    {
        listTween?.Kill();
        tabsTween?.Kill();
        list.SetX(x);
        tabs.SetX(x);
    }
}
