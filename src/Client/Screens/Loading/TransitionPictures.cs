using Orvane.Model.Master;
using Orvane.Title;

namespace Orvane.Manager;

/// <summary>Picks the picture that a change of screen shows.</summary>
static class TransitionPictures
{
    const string TUTORIAL_PICTURE = "publicity_8001",
        PREFIX = "publicity_";

    /// <summary>Calls back with null when the table is empty or the load fails.</summary>
    public static void Load(Action<Sprite?> callback)
    {
        var rows = TransitionContainer.Array;
        string? name =
            TutorialProgress.IsTutorial() ? TUTORIAL_PICTURE
            : rows.Length == 0 ? null
            : rows[Randomness.Range(0, rows.Length)].filename;
        if (name == null)
        {
            callback(null);
            return;
        }
        AssetBundleManager
            .I.LoadAsync(string.Format(AssetConstant.TRANSITION_ASSET_BUNDLE, name.Replace(PREFIX, "")), name)
            .OnCompleted(handle =>
            {
                callback(handle.Get<Sprite>(name));
                handle.Release();
            });
    }
}
