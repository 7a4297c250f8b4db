/*
 * Paints the picture behind the stamp sheet for login bonuses other than those of the Total type,
 * and packs the finished picture as a prefab in a bundle. Sheets names a sheet by Folder plus the
 * bonus id and hands over a callback, so Draw runs when that callback is called. Pack goes the
 * other way and cuts Folder off the bundle name to get the id back. Folder, WIDTH and HEIGHT bind
 * the two halves, so a change to one of them touches both.
 */
using System.Numerics;
using Orvane.Content.Cast;
using Orvane.Content.Making;
using Orvane.Content.Pictures.Places;
using Orvane.Content.Rows;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Bills;

/// <summary>What stands behind the sheet of stamps when somebody comes by: the usher, his speech balloon and a place that fits the occasion.</summary>
static class LoginStages
{
    public const string Folder = "loginbonus/";

    const int WIDTH = 720,
        HEIGHT = 1280,
        BELOW_BALLOON = 90;

    /// <summary>The hall, the usher's guise, and who else came to the door.</summary>
    static (int Area, int Usher, int Guest) Occasion(int bonus) =>
        bonus switch
        {
            LoginRows.Event => (201, 230702, 520101),
            LoginRows.Rehearsal => (103, 230701, 210101),
            LoginRows.Comeback => (104, 230701, 120101),
            LoginRows.Premium => (111, 230702, 220102),
            _ => (101, 230701, 220301),
        };

    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        tables
            .Array<LoginBonus>()
            .Where(row => row.login_bonus_type != LoginBonusType.Total)
            .Select(row => Sheet.Single(Folder + row.id, "backdrop", WIDTH, HEIGHT, canvas => Draw(new Paper(canvas), row)));

    static void Draw(Paper paper, LoginBonus bonus)
    {
        // An id without a case of its own falls to hall 101 with guest 220301, so a new bonus gets
        // a picture without a change here.
        var (area, usher, guest) = Occasion(bonus.id);
        // What the place is known by stands lower than the balloon; the board covers the seam.
        var backdrop = Gazetteer.BackdropOf(Atlas.Of(area));
        backdrop.Draw(paper);
        // The second painting covers what lies below 90; the first stays visible in the strip
        // above, which would otherwise be bare.
        using (paper.At(0, BELOW_BALLOON))
            backdrop.Draw(paper);
        paper.Shine(SKRect.Create(WIDTH, HEIGHT), 360, 500, 620, 0.45f, 0.45f);
        // Guest and usher stand at 590 and 604, below the tray's upper edge at 540, so the tray
        // has to come after them to hide their feet.
        paper.Player(guest, 596, 590, 0.34f);
        paper.Player(usher, 150, 604, 0.42f);
        // The tail starts inside the ticket, and the union makes one outline of both, so that the
        // gold trim does not run across the joint.
        using (var balloon = Shape.Ticket(236, 120, 456, 132, 16).Op(Shape.Blob("256,236! 214,306! 316,244!"), SKPathOp.Union))
            paper.Trim(balloon, Hue.Cream, Stock.Gold, 4, 8);
        using (var board = Shape.Ticket(20, 18, 680, 84, 14))
            paper.Trim(board, Hue.Wine, Stock.Gold, 4, 8);
        // The stamps lie on a tray of dark paper.
        using (var tray = Shape.Ticket(20, 540, 680, 600, 22))
            paper.Trim(tray, Stock.Printed(Hue.Wine, Pattern.Hemp, Hue.Wine.Bright(0.12f), 1.3f), Stock.Gold, 5, 14);
        paper.Band(110, 506, 500, 68, Stock.Printed(Hue.Crimson, Pattern.Waves), Stock.Gold);
        paper.Write(bonus.name, 360, 552, 32, Hue.Cream, 0.5f, true, Hue.Wine.Shade(0.4f), 3, widest: 460);
    }

    public static void Pack(Production production, Sheet sheet, Lazy<byte[]> file)
    {
        // The bundle "loginbonus/12" gives "12". The rest has to be a whole number, as int.Parse
        // reads it below.
        string number = sheet.Bundle[Folder.Length..];
        production
            .Bundles[$"prefab/background/loginbonus/{number}"]
            .Add(writer =>
            {
                var area = new Rect(0, 0, WIDTH, HEIGHT);
                var sprite = new Sprite("backdrop", Engine.Texture.Clear, area);
                // Ties the sprite object that the Image holds to the number the writer gave the
                // stored picture; the template is written with this map.
                var known = new Dictionary<object, int>
                {
                    [sprite] = writer.AddSprite(sprite.Name, writer.AddTexture("backdrop_sheet", file.Value, isShared: true), area),
                };
                var root = GameObject.Ui(number);
                root.Rect.SizeDelta = new Vector2(WIDTH, HEIGHT);
                root.Add<Image>().Sprite = sprite;
                LoginBackdrop.Furnish(root, int.Parse(number));
                writer.AddTemplate(number, root, known);
            });
    }
}
