using System.Numerics;
using Orvane.UI;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Tutorial;

// The copies of a screen's controls above the mask, and the arrow that points at them.
partial class TutorialView
{
    const float ARROW_DISTANCE = 150,
        ARROW_BOB = 26,
        ARROW_REACH = 310,
        LIGHT_MARGIN = 150;

    readonly List<GameObject> buttonList = [];

    /// <summary>The latest button copy stays on its source, which may still be moving into place.</summary>
    (GameObject? Copy, GameObject? Source) follow;
    GameObject? arrowTarget,
        pointsUpAt;

    /// <summary>The latest copy made by CreateDummy; the script destroys it.</summary>
    public GameObject? DummyObject { get; private set; }

    /// <summary>The button that waits for its press.</summary>
    public StandardButton? Offered { get; private set; }

    static GameObject BuildArrow()
    {
        var arrow = Stack.Free("Arrow", TutorialSkin.Hand.Make()).Untouchable();
        return arrow.Looping(new Clip("Bob").MoveY("Hand", (0, 0), (0.4f, -ARROW_BOB, Ease.InQuad), (0.9f, 0, Ease.OutQuad))).GameObject;
    }

    /// <summary>The light behind the control that the arrow points at.</summary>
    static RectTransform BuildSpotlight()
    {
        var light = Stack.Free(
            "Spotlight",
            Skin.Glow.Make().Tinted(Theme.Gold).Filling(),
            Skin.Glow.Make().Tinted(Theme.Cream).Filling().Named("Core")
        );
        light.Looping(new Clip("Pulse").Scale("Core", (0, 0.75f), (0.4f, 1, Ease.InQuad), (0.9f, 0.75f, Ease.OutQuad)));
        return light.Untouchable();
    }

    protected override void OnLateUpdate()
    {
        if (follow.Copy.IsAlive() && follow.Source.IsAlive())
            MoveOnto(follow.Copy, follow.Source);
        if (arrow.ActiveSelf && arrowTarget.IsAlive())
            SetPositionArrow(arrowTarget);
    }

    /// <summary>Adds an inactive copy to the buttons and returns its index.</summary>
    public int CreateButton(GameObject source)
    {
        var copy = Copy(source, isActive: false);
        SetActiveArrow(false);
        buttonList.Add(copy);
        follow = (copy, source);
        return buttonList.Count - 1;
    }

    /// <param name="isAlone">Nothing stands below it, so the arrow points from there, wherever on the screen it is.</param>
    public GameObject CreateDummy(GameObject source, bool isAlone = false)
    {
        DummyObject = Copy(source, isActive: true);
        pointsUpAt = isAlone ? DummyObject : null;
        SetPositionArrow(DummyObject);
        SetActiveArrow(true);
        return DummyObject;
    }

    GameObject Copy(GameObject source, bool isActive)
    {
        // The copy's components need the services of the source's screen.
        var copy = Context.For(source).Instantiate(source, content.GameObject, isActive);
        copy.Rect.AnchorMin = copy.Rect.AnchorMax = new Vector2(0.5f);
        copy.Rect.SizeDelta = source.Rect.Size;
        copy.Transform.LocalScale = source.Transform.WorldScale / content.WorldScale;
        MoveOnto(copy, source);
        return copy;
    }

    void MoveOnto(GameObject copy, GameObject source) =>
        copy.Transform.LocalPosition = content.WorldToLocal(source.Transform.Position) with { Z = 0 };

    public void EnableButton(int idx, Action action)
    {
        if (idx >= buttonList.Count)
            return;
        var copy = buttonList[idx];
        copy.SetActive(true);
        SetPositionArrow(copy);
        SetActiveArrow(true);
        AddAction(copy.Need<StandardButton>(), action);
    }

    public void DisableButton(int idx) => buttonList[idx].SetActive(false);

    public GameObject GetButton(int idx) => buttonList[idx];

    public void SetActiveArrow(bool isActive)
    {
        arrow.SetActive(isActive);
        spotlight.GameObject.SetActive(isActive);
    }

    /// <summary>Points up at a target in the upper half of the screen, and down at any other.</summary>
    public void SetPositionArrow(GameObject target)
    {
        arrowTarget = target;
        var middle = content.WorldToLocal(
            target.Transform.LocalToWorld(new Vector3((new Vector2(0.5f) - target.Rect.Pivot) * target.Rect.Size, 0))
        );
        spotlight.LocalPosition = middle with { Z = 0 };
        spotlight.SizeDelta = target.Rect.Size * 1.5f + new Vector2(LIGHT_MARGIN);
        float side = middle.Y > 0 || target == pointsUpAt ? -1 : 1;
        var pointer = arrow.Transform.Parent!;
        pointer.LocalScale = new Vector3(1, side, 1);
        pointer.LocalPosition = new Vector3(Math.Clamp(middle.X, -ARROW_REACH, ARROW_REACH), middle.Y + side * ARROW_DISTANCE, 0);
        if (pointer.SiblingIndex != content.ChildCount - 1)
            pointer.SetAsLastSibling();
    }

    /// <summary>The action runs once, however often the button is pressed.</summary>
    public void AddAction(StandardButton button, Action action)
    {
        // A copy binds its original's handler when it starts, so it takes no press until that has been replaced.
        button.Enabled = false;
        StartTask(Bind());

        IEnumerator Bind()
        {
            yield return null;
            Offered = button;
            button.Enabled = true;
            button.OnClick(Press);
            earlyTouch.PassOn(button.GameObject);
        }

        void Press()
        {
            if (Offered != button)
                return;
            Offered = null;
            action();
        }
    }
}
