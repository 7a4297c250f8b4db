using Orvane.Model.Master;

namespace Orvane.Content.Pictures;

/// <summary>Where all makers of pictures meet. A picture that a row needs and nobody offers is drawn plainly.</summary>
public static class PictureStage
{
    /// <summary>Every maker: it looks at the tables and offers the sheets that it knows how to draw.</summary>
    static readonly Func<Tables, IEnumerable<Sheet>>[] makers =
    [
    ];

    public static IEnumerable<Sheet> Sheets(Tables tables) => makers.SelectMany(maker => maker(tables));
}
