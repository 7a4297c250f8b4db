using System.Numerics;

namespace Orvane.UI;

/// <summary>The arrow above an actor that is a target. The main target has a circle, too.</summary>
public class UIPointer : Component
{
    const string PATH = "Prefab/UIPointer";
    const float ABOVE = 100;

    public const float SIZE = 60;

    public GameObject circleObject = null!;

    /// <param name="parent">Of an actor that has its UI root.</param>
    public void Setup(Transform parent)
    {
        GameObject.SetParent(parent.Need<ActorAbstract>().UIRoot, keepWorld: false);
        Transform.LocalPosition = new Vector3(Transform.LocalPosition.X, Transform.LocalPosition.Y + ABOVE, 0);
        Off();
    }

    public virtual void On(bool isSubTarget)
    {
        GameObject.SetActive(true);
        circleObject.SetActive(!isSubTarget);
    }

    public void Off() => GameObject.SetActive(false);

    [Template(PATH)]
    static GameObject Build() => Build<UIPointer>().GameObject;

    /// <summary>The bobbing arrow and its circle, for pointers that add more.</summary>
    public static T Build<T>()
        where T : UIPointer, new()
    {
        var circle = Skin.RoundButton.Make().Sized(SIZE, SIZE).Named("Circle");
        var arrow = Skin.ArrowDown.Make().Sized(44, 44).Named("Arrow");
        arrow.Color = Theme.Crimson;
        var pointer = Stack.Free("Pointer", Stack.Free("Body", circle, arrow)).Sized(SIZE, SIZE).Untouchable().GameObject.Add<T>();
        pointer.circleObject = circle.GameObject;
        var bob = new Clip("bob", 0.8f).MoveY("Body", (0, 0), (0.4f, 12, Ease.OutQuad), (0.8f, 0, Ease.InQuad));
        pointer.GameObject.Add<Animator>().Model = new AnimatorModel().State("Bob", bob, isLoop: true);
        return pointer;
    }

    public sealed class Factory(Context container)
    {
        public UIPointer Create() => container.Instantiate(Templates.Get(PATH)!).Need<UIPointer>();
    }
}
