using Orvane.Manager;
using Orvane.Network;

namespace Orvane.Storyloom;

/// <summary>
/// A story that the server counts before it is played. Until it has ended it stays unseen, and is offered again, also when the server's
/// answer never came or the game was closed meanwhile.
/// </summary>
public static class CountedStory
{
    public static ApiTaskListener Count(int id, Func<ApiTaskListener> request)
    {
        bool isFirstTry = PlayerSetting.I.UnseenStories.Begin(id);
        return request()
            .OnApplicationError(_ =>
            {
                // One that was counted and cut off before stays unseen.
                if (isFirstTry)
                    PlayerSetting.I.UnseenStories.End(id);
            });
    }

    public static void Play(int id, ViewManager viewManager, ViewArgument story, LoadingType overlay = LoadingType.Freeze)
    {
        story.SeenCallback = () => PlayerSetting.I.UnseenStories.End(id);
        viewManager.ChangeView<StoryloomView, ViewArgument>(story, overlay);
    }
}
