/*
 * Lays out a page between header and footer and checks that the growing list gets exactly the
 * height that the bars, the gap and the fixed top part leave over.
 */
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests;

public sealed class PageTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(Header.Mode.Title, Footer.Mode.Down, true, 84, 110)]
    [InlineData(Header.Mode.Title, Footer.Mode.Down, false, 84, 110)]
    [InlineData(Header.Mode.Full, Footer.Mode.Up, true, 168, 246)]
    public void The_growing_part_takes_what_bars_and_neighbours_leave(
        Header.Mode header,
        Footer.Mode footer,
        bool hasFoot,
        float above,
        float below
    )
    {
        var top = Stack.Free("Top").High(100);
        var list = ListSheet.Rows(70).Growing();
        UiPart foot = hasFoot ? Foot.Of(Buttons.Main("決定")) : null;
        // A column would otherwise be as high as its content.
        var page = Page.Build(header, footer, [top, Stack.Column(0, list).Growing(), foot]);
        stage.Show(Stack.Free("Screen", page).Sized(Canvas.Width, Canvas.Height));
        list.Show([1, 2], number => Label.Heading($"{number}").GameObject.Place());
        stage.Frames(3);

        float room = Canvas.Height - above - below - Theme.Gap;
        Assert.Equal(new(Page.WIDTH, room - 100), list.Rect.Size);
        Assert.InRange(list.content.Transform.Child(0).Rect.Size.X, Page.WIDTH - 60, Page.WIDTH);
        // Raising the top part from 100 to 300 takes 200 from the list. No frame runs in between,
        // so the size must be current when it is read.
        top.High(300);
        Assert.Equal(room - 300, list.Rect.Size.Y);
    }
}
