using System.Numerics;
using Orvane.UI;

namespace Orvane.Home;

// Where the people walk, and what is written below visitors.
partial class HomeCharaManager
{
    /// <summary>Middle and size: five around the fountain, three at the edges of the square.</summary>
    static readonly (float X, float Y, float Width, float Height)[] areas =
    [
        (-2.4f, 3, 2, 1),
        (-1.6f, 1.7f, 2.6f, 1),
        (0.3f, 2.2f, 2.2f, 0.8f),
        (2.5f, 3, 1.8f, 1),
        (-2.8f, 0.9f, 1.6f, 0.8f),
        (-5.6f, 1.9f, 2.4f, 1.6f),
        (5.4f, 2, 2.4f, 1.6f),
        (0.4f, -1.4f, 4, 1.6f),
    ];

    /// <param name="names">Where on the canvas names are written.</param>
    internal static HomeCharaManager Build(GameObject names, HomeMessageWindow window)
    {
        var people = new GameObject("People").Add<HomeCharaManager>();
        (people.uiRoot, people.messageWindow, people.namePf) = (names, window, Templates.Get(NAME)!);
        people.walkAround = people.GameObject.Add<WalkAround>();
        foreach (var (x, y, width, height) in areas)
        {
            var area = new GameObject("Area").Add<WalkArea>();
            area.Transform.LocalPosition = new Vector3(x, y, 0);
            people.walkAround.walkAreaList.Add(area.With(Stack.Free("Way").Sized(width, height)));
            people.With(area);
        }
        return people;
    }

    const string NAME = "Prefab/Home/Name";

    [Template(NAME)]
    static GameObject NamePlate()
    {
        var text = Label.Of(Theme.OnPicture with { Size = TextSize.Tiny }, "", TextAlignment.MiddleCenter).Typed().Sized(220, 28);
        text.GameObject.Add<Name>().CharaName = text;
        return text.GameObject;
    }
}
