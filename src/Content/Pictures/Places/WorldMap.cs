/*
 * Paints one picture of the world, 5120 by 4096 pixels, and hands it out as twenty tiles, together
 * with the template that shows them. Each tile shifts the canvas and runs the full Draw again, so
 * whatever crosses a tile's edge must come out alike on both sides. For that reason each Chance
 * made here starts from a fixed number or one derived from a place's area. Draw works from the
 * bottom up: sea, currents, islands, road, then ships, clouds and compass. Positions come from the
 * Atlas through At, and Island calls Country, which picks from the lands table what grows at a
 * place.
 */
using Orvane.Content.Cast;
using Orvane.Content.Making;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>The world as a relief of paper, cut into tiles from the upper left, row by row.</summary>
static class WorldMap
{
    /// <summary>
    /// Sheets numbers the tiles by COLUMNS and Pack passes the same value to the picture, so a
    /// change here reaches both. WIDTH and HEIGHT follow too, and with them the middle that At
    /// measures from.
    /// </summary>
    public const int TILE = 1024,
        COLUMNS = 5,
        ROWS = 4;

    const int WIDTH = TILE * COLUMNS,
        HEIGHT = TILE * ROWS;

    static readonly SKColor sea = Hue.Of("#3C9CAC"),
        shallow = Hue.Of("#7FCFCB"),
        sand = Hue.Of("#FBE3B0"),
        road = Hue.Of("#FFF3D2");

    /// <summary>Where the player's party stands, seen from the place that it visits.</summary>
    static readonly SKPoint party = new(290, -6);

    /// <summary>Paper, print, and what grows or stands there.</summary>
    static readonly Dictionary<int, (string Color, Pattern Print, Action<Paper, Chance> Thing)> lands = new()
    {
        [101] = ("#E79A84", Pattern.Scales, Cottage),
        [102] = ("#E6C468", Pattern.Stripes, Sheaf),
        [103] = ("#D98A94", Pattern.Checks, Cottage),
        [104] = ("#8A6AA8", Pattern.Waves, Light),
        [105] = ("#7FC4BC", Pattern.Waves, Cottage),
        [106] = ("#6FAE78", Pattern.Waves, Fir),
        [107] = ("#8F9CDC", Pattern.Waves, Shard),
        [108] = ("#D6E6F6", Pattern.Hemp, SnowFir),
        [109] = ("#6A78BC", Pattern.Stars, Star),
        [110] = ("#CC7E58", Pattern.Checks, Ruin),
        [111] = ("#58487E", Pattern.Hemp, Star),
        [112] = ("#F1EAF2", Pattern.None, Page),
        [201] = ("#B8684C", Pattern.Gears, Cog),
        [202] = ("#DDB4D4", Pattern.Flowers, Bloom),
        [203] = ("#9AD4BC", Pattern.Waves, Bubble),
        [204] = ("#8FA878", Pattern.Flowers, Bloom),
    };

    public static IEnumerable<Sheet> Sheets() =>
        Enumerable
            .Range(0, COLUMNS * ROWS)
            .Select(tile => Sheet.Single("texture/quest/map/10000", $"tx_map{tile:D2}", TILE, TILE, canvas =>
                {
                    // Tile 7 is column 2 of row 1, so the map moves by -2048 and -1024 and that
                    // part falls on the canvas.
                    canvas.Translate(tile % COLUMNS * -TILE, tile / COLUMNS * -TILE);
                    Draw(new Paper(canvas));
                }));

    /// <summary>The object that the quest screen sets up: as large as the whole map, it fetches the tiles itself.</summary>
    public static void Pack(Production production)
    {
        var parcel = production.Bundles["prefab/background/quest/10000"];
        // The template holds no tile itself, so the bundle with the textures is named as a need of
        // this one.
        parcel.Needs.Add("texture/quest/map/10000");
        parcel.Add(writer =>
        {
            var root = GameObject.Ui("10000");
            // Pixels become units here: 5120 by 4096, divided by the pixels per unit that sprites
            // have by default.
            root.Rect.SizeDelta = new System.Numerics.Vector2(WIDTH, HEIGHT) / Sprite.DefaultPixelsPerUnit;
            var picture = root.Add<Quest.QuestMapPicture>();
            (picture.map, picture.columns) = (10000, COLUMNS);
            writer.AddTemplate(root.Name, root);
        });
    }

    /// <summary>
    /// One unit of the Atlas is 100 pixels, and its Y grows upwards while that of the canvas grows
    /// downwards. A place 3 to the right of the Atlas's middle and 2 above it lands at 2560 + 300 =
    /// 2860 and 2048 - 200 = 1848.
    /// </summary>
    static SKPoint At(Place place) => new(WIDTH / 2f + (place.X - Atlas.Middle.X) * 100, HEIGHT / 2f - (place.Y - Atlas.Middle.Y) * 100);

    static void Draw(Paper paper)
    {
        // The sheet of water reaches 20 pixels past the map on each side, which keeps its own edge
        // and shading out of the picture.
        using (var water = Shape.Box(-20, -20, WIDTH + 40, HEIGHT + 40))
            paper.Lay(water, Stock.Printed(sea, Pattern.Waves, Hue.Of("#4CAAB6"), 2.2f), 0, 0, 0.22f);
        Currents(paper);
        // The order of the Atlas is the order of the story here: Island joins each place to the
        // one before it, and Road stitches them in the same sequence.
        Place[] story = [.. Atlas.Places.Where(place => place.Category == Model.Master.QuestCategory.Main)];
        Island(paper, story, true);
        // Each event gets a call of its own and so an island of its own, with no strip of land to
        // any other place.
        foreach (var place in Atlas.Places.Where(place => place.Category == Model.Master.QuestCategory.Event))
            Island(paper, [place], false);
        Island(
            paper,
            [
                .. Atlas.Places.Where(place =>
                    place.Category
                        is Model.Master.QuestCategory.Daily
                            or Model.Master.QuestCategory.Trial
                            or Model.Master.QuestCategory.BattleFes
                            or Model.Master.QuestCategory.Explore
                ),
            ],
            false
        );
        // The road comes after all the islands, since their paper would otherwise cover the
        // stitches.
        Road(paper, story);
        Inhabitants(paper);
    }

    /// <summary>Land that joins the places in their order: shallows, beach, meadow, and each place's own paper.</summary>
    static void Island(Paper paper, Place[] places, bool isOnWay)
    {
        var ground = new SKPath();
        for (int i = 0; i < places.Length; i++)
        {
            // Each place adds a coast around its landmark and a meadow where the party stands. The
            // meadow's middle is 290 pixels to the right and its radius about 140, so it overlaps
            // the coast and the union is one piece of land. The added 3 gives it another outline
            // than the coast.
            ground = ground
                .Op(Coast(At(places[i]), 236, places[i].Area), SKPathOp.Union)
                .Op(Meadow(At(places[i]) + party, places[i].Area + 3), SKPathOp.Union);
            // On the story's way a place is joined to its predecessor, elsewhere to the nearest of
            // those already handled, so that the land stays connected. The first place has none
            // before it: Math.Max or the fallback then yields the place itself, and no strip is
            // laid.
            var nearest = isOnWay
                ? places[Math.Max(0, i - 1)]
                : places.Take(i).MinBy(other => (At(other) - At(places[i])).LengthSquared) ?? places[i];
            // The strip is narrower at its middle, which is pushed aside by 40 and 30 pixels so
            // that the land between two places doesn't run straight.
            if (nearest != places[i])
                ground = ground.Op(
                    Strip.Of([At(nearest), At(nearest).Towards(At(places[i]), 0.5f) + new SKPoint(40, 30), At(places[i])], [170, 120, 170]),
                    SKPathOp.Union
                );
        }
        using (ground)
        {
            // From the widest to the narrowest: shallows 74 pixels beyond the land, sand 26 beyond
            // it, then the meadow. In another order the wider sheets would hide the smaller ones.
            paper.Lay(ground.Grown(74), Stock.Printed(shallow, Pattern.Waves, Hue.Of("#98DDD6"), 1.7f), 8, 2, 0.04f);
            paper.Lay(ground.Grown(26), sand, 12, 2.4f, 0.04f);
            paper.Lay(ground, Stock.Printed(Hue.Of("#9CC88A"), Pattern.Waves, Hue.Of("#A9D296"), 1.7f), 9, 2.4f, 0.04f);
            // The clip keeps each place's paper and plants on the land. The wilds follow outside
            // the clip, so their peaks and trees may rise over the shore.
            using (paper.Within(ground))
                foreach (var place in places)
                    Country(paper, place);
            if (isOnWay)
                for (int i = 1; i < places.Length; i++)
                    Wilds(paper, At(places[i - 1]), At(places[i]), places[i].Area);
        }
    }

    /// <summary>
    /// A closed outline through eleven knots, one every 32.7 degrees, each 18 percent nearer or
    /// farther at most: a radius of 236 gives knots between about 194 and 278 from the middle. The
    /// same seed gives the same outline, which lets the tiles fit together.
    /// </summary>
    static SKPath Coast(SKPoint middle, float radius, int seed)
    {
        var chance = new Chance(seed);
        return Shape.Blob([
            .. Enumerable.Range(0, 11).Select(i => Knot.Around(middle.X, middle.Y, radius * chance.Between(0.82f, 1.18f), i * 360f / 11)),
        ]);
    }

    /// <summary>Room for the party. Near the map's right edge the land goes on beyond it: the game mirrors the outermost strip there.</summary>
    static SKPath Meadow(SKPoint middle, int seed)
    {
        const int RADIUS = 140;
        var land = Coast(middle, RADIUS, seed);
        // From x = 4840 on, the meadow counts as near the edge. One at 4900 gets a box from its
        // middle to far beyond 5120, so that land of an even height of 280 pixels, and not a
        // curved shore, meets the edge.
        return middle.X + 2 * RADIUS < WIDTH ? land : land.Op(Shape.Box(middle.X, middle.Y - RADIUS, WIDTH, 2 * RADIUS), SKPathOp.Union);
    }

    /// <summary>
    /// Paints one place: two sheets of its paper, a clearing for the landmark, and 26 things around
    /// it.
    /// </summary>
    static void Country(Paper paper, Place place)
    {
        var middle = At(place);
        // Each tile goes through every place, so those out of its reach are left out early. The
        // rectangle must hold all that is painted below; anything larger would be missing from the
        // neighbouring tile. Skipping disturbs no other place, as the Chance below belongs to this
        // call.
        if (paper.Canvas.QuickReject(SKRect.Create(middle.X - 330, middle.Y - 430, 660, 800)))
            return;
        // An area without an entry borrows that of the place whose scenery it uses, and 101 if it
        // uses none. A SceneryOf other than 0 must therefore be a key of the table, or the lookup
        // throws.
        var (color, print, thing) = lands.TryGetValue(place.Area, out var own) ? own : lands[place.SceneryOf == 0 ? 101 : place.SceneryOf];
        var land = Stock.Printed(Hue.Of(color), print, Hue.Of(color).Lit(0.2f), 1.3f);
        // A darker, larger sheet below and a smaller one 8 pixels higher make a step in the land.
        // The added 7 and 9 keep their outlines from being copies of each other.
        paper.Lay(Coast(middle, 214, place.Area + 7), land with { Color = land.Color.Shade(0.1f) }, 9, 2.4f, 0.08f);
        paper.Lay(Coast(middle + new SKPoint(0, -8), 166, place.Area + 9), land, 8, 2.4f, 0.08f);
        // The landmark itself stands free; its symbol is put there by the game. That of an event is there for some days only,
        // so its place is overgrown.
        bool isEvent = place.Category == Model.Master.QuestCategory.Event;
        if (!isEvent)
            paper.Lay(Shape.Oval(middle.X, middle.Y, 100, 34), Hue.Of(color).Lit(0.4f), 3, 2, 0.06f);
        // The sorting reads all 26 spots before the first thing is drawn, so the positions are
        // drawn from chance first, then size and details for each thing in turn. Another draw in
        // between changes everything after it at this place.
        var chance = new Chance(place.Area * 3);
        // Things begin 126 pixels from the middle, clear of the oval that reaches 100 to each
        // side; at an event they begin at 24. Sorted by Y, those farther down the picture are laid
        // later and stand in front.
        foreach (
            var spot in Enumerable
                .Range(0, 26)
                .Select(_ => Knot.Around(middle.X, middle.Y + 4, chance.Between(isEvent ? 24 : 126, 212), chance.Between(0, 360)))
                .OrderBy(spot => spot.Y)
        )
            using (paper.At(spot.X, spot.Y, chance.Between(0.6f, 0.95f)))
                thing(paper, chance);
    }

    /// <summary>Mountains and woods where nobody lives.</summary>
    static void Wilds(Paper paper, SKPoint from, SKPoint to, int seed)
    {
        var chance = new Chance(seed);
        var along = to - from;
        // A vector of length 1 at right angles to the way. The two points must differ, because
        // their distance is the divisor.
        var aside = new SKPoint(-along.Y, along.X).Times(1 / along.Length);
        // The spots lie in the middle stretch, from 36 to 64 percent of the way, and change sides
        // with i: -1 for even, 1 for odd. At least 46 pixels aside, their feet stay off the road,
        // whose curve strays only about 36 from the straight line.
        foreach (
            var spot in Enumerable
                .Range(0, 15)
                .Select(i => from.Towards(to, chance.Between(0.36f, 0.64f)) + aside.Times(chance.Between(46, 128) * (i % 2 * 2 - 1)))
                .OrderBy(spot => spot.Y)
        )
            using (paper.At(spot.X, spot.Y, chance.Between(0.7f, 1.1f)))
                if (chance.Is(0.4f))
                    Peak(paper);
                else
                    TownSky.Conifer(paper, 0, 0, 0.72f, Hue.Of("#4E9A78").Mix(Hue.Of("#2F7A6E"), chance.Next()));
    }

    /// <summary>
    /// The foot is near y = 0 and the summit at -104, so Country's and Wilds' way of moving the
    /// paper to a spot sets it on the ground. The shaded flank comes last and lies over the snow as
    /// well.
    /// </summary>
    static void Peak(Paper paper)
    {
        paper.Lay(Shape.Corners(-62, 4, -30, -48, -20, -44, 6, -104, 28, -62, 38, -66, 66, 4), Hue.Of("#8C7AA6"), 8, light: 0.24f);
        paper.Lay(Shape.Corners(-10, -68, 6, -104, 22, -74, 12, -64, 4, -76, -2, -62), Hue.Of("#FFF8EE"), 2);
        paper.Lay(Shape.Corners(6, -100, 28, -62, 38, -66, 66, 4, 22, 4, 14, -40), Hue.Of("#6E5C90").Fade(0.7f), 0, 0);
    }

    /// <summary>The way of the story, in stitches.</summary>
    static void Road(Paper paper, Place[] places)
    {
        for (int i = 1; i < places.Length; i++)
        {
            // The bend is the control point of a curve and changes sides from one stretch to the
            // next, which makes the road wind. The curve passes it at half its distance.
            SKPoint from = At(places[i - 1]),
                to = At(places[i]),
                bend = from.Towards(to, 0.5f) + new SKPoint(i % 2 == 0 ? 56 : -56, 44);
            // One stitch for each 34 pixels, with the first three and the last two steps left out
            // to keep the places free. A stretch of 680 gives 20 steps and stitches 3 to 17; below
            // 204 there is no stitch at all.
            int steps = (int)((to - from).Length / 34);
            for (int step = 3; step < steps - 2; step++)
            {
                float way = step / (float)steps;
                // A point on the quadratic curve, found by going the same share along both legs
                // and then between the two results. The heading compares it with the point 0.02
                // further on, which turns each stitch along the road.
                var here = from.Towards(bend, way).Towards(bend.Towards(to, way), way);
                var heading = from.Towards(bend, way + 0.02f).Towards(bend.Towards(to, way + 0.02f), way + 0.02f) - here;
                using (paper.At(here.X, here.Y, 1, heading.Degrees()))
                    paper.Lay(Shape.Box(-11, -4.5f, 22, 9, 4), road, 3, 1.2f);
            }
        }
    }

    /// <summary>
    /// Ninety thin strips that taper to nothing at both ends. They are spread over the whole map
    /// without regard to land, since the islands are laid over them later.
    /// </summary>
    static void Currents(Paper paper)
    {
        var chance = new Chance(88);
        for (int i = 0; i < 90; i++)
        {
            float x = chance.Between(0, WIDTH),
                y = chance.Between(0, HEIGHT),
                half = chance.Between(50, 130);
            paper.Lay(
                Strip.Of([new(x - half, y), new(x - half * 0.3f, y - 13), new(x + half * 0.3f, y + 9), new(x + half, y - 4)], [0, 5, 5, 0]),
                Hue.Of("#7FCFCB").Fade(0.7f),
                2,
                0.8f
            );
        }
    }

    /// <summary>Ships, something with whiskers, clouds, and a compass above them.</summary>
    static void Inhabitants(Paper paper)
    {
        foreach (
            var (x, y, size, isMirrored) in new[]
            {
                (620f, 3560f, 1.1f, false),
                (2780f, 1780f, 1f, true),
                (1180f, 720f, 0.95f, false),
                (4480f, 3640f, 1.1f, true),
            }
        )
            using (paper.At(x, y, size, 0, isMirrored))
                TownWater.Boat(paper, isMirrored ? Hue.Of("#4B4A8A") : Hue.Of("#B5303C"));
        using (paper.At(3560, 3560, 0.8f))
        {
            // The lights are left out, and the figure is drawn before the patch of sea below,
            // which hides its lower part so that it seems to swim.
            foreach (var layer in Enemies.Menagerie.Of(110002).Layers.Where(layer => !layer.IsLight))
                layer.Draw(paper);
            paper.Lay(
                Shape.Blob("-320,-30! -230,-62 -150,-40 -60,-70 40,-42 130,-70 220,-44 320,-30! 220,8 60,26 -100,24 -240,6"),
                Stock.Printed(sea, Pattern.Waves, Hue.Of("#4CAAB6"), 2.6f),
                8
            );
        }
        var chance = new Chance(5);
        // Even numbers go to the upper 420 pixels and odd ones to the lower 380, thirteen each, so
        // the clouds gather at the two edges and leave the middle clear.
        for (int i = 0; i < 26; i++)
            using (
                paper.At(
                    chance.Between(0, WIDTH),
                    i % 2 == 0 ? chance.Between(0, 420) : chance.Between(HEIGHT - 380, HEIGHT),
                    chance.Between(1.1f, 2)
                )
            )
                TownSky.Cloud(paper, Hue.Of(i % 3 == 0 ? "#F6DCC8" : "#EEF4F0"), i % 3);
        using (paper.At(4560, 620, 1.5f))
        {
            paper.Lay(Shape.Circle(0, 0, 150), Stock.Gold, 10);
            paper.Lay(Shape.Circle(0, 0, 138), Stock.Printed(Hue.Cream, Pattern.Hemp, Hue.Card, 1.2f), 2);
            // Each point is drawn upwards and turned by 45 degrees more. The even ones are long
            // and point to the four quarters, the odd ones are shorter and lie between them.
            for (int i = 0; i < 8; i++)
                using (paper.At(0, 0, 1, i * 45))
                    paper.Lay(
                        Shape.Corners(0, i % 2 == 0 ? -126 : -84, 20, -20, 0, 0, -20, -20),
                        i % 2 == 0 ? Hue.Crimson : Hue.Of("#2C7F86"),
                        4
                    );
            paper.Lay(Shape.Circle(0, 0, 20), Stock.Gold, 4);
            // The y is where a letter stands, not its middle, hence 192 below but only 166 above,
            // and 14 for the two at the sides.
            foreach (var (x, y, text) in new[] { (0f, -166f, "北"), (0f, 192f, "南"), (178f, 14f, "東"), (-178f, 14f, "西") })
                paper.Write(text, x, y, 38, Hue.Cream, 0.5f, true, Hue.Of("#1F5A6A"), 4);
        }
    }

    /// <summary>
    /// Like the other things in the table it is drawn around the origin, standing near y = 0 and
    /// growing upwards, because Country has already moved and scaled the paper. The cast needs a
    /// Gable for each number from 0 to 3.
    /// </summary>
    static void Cottage(Paper paper, Chance chance) =>
        new House(
            chance.Between(56, 70),
            chance.Between(46, 66),
            chance.Pick([Hue.Of("#FFE6C4"), Hue.Of("#F9CFA4"), Hue.Of("#F3DCE0")]),
            chance.Pick([Hue.Of("#C8434A"), Hue.Of("#2C7F86"), Hue.Of("#7A4B96"), Hue.Of("#E0803C")]),
            (Gable)chance.Below(4)
        ).Draw(paper, chance);

    /// <summary>
    /// Chance goes unused here, but the parameter must stay for the method to fit the table's
    /// delegate.
    /// </summary>
    static void Sheaf(Paper paper, Chance chance) => paper.Tuft(0, 0, 1.3f, Hue.Of("#D9A03C"));

    static void Fir(Paper paper, Chance chance) =>
        TownSky.Conifer(paper, 0, 0, 0.9f, Hue.Of("#3F8F62").Mix(Hue.Of("#2F6F62"), chance.Next()));

    static void SnowFir(Paper paper, Chance chance) => TownSky.Conifer(paper, 0, 0, 0.9f, Hue.Of("#8FB4D6").Lit(chance.Next() * 0.4f));

    static void Light(Paper paper, Chance chance) => People.Yuzuha.Lantern(paper, 0, -40, 0.6f);

    static void Shard(Paper paper, Chance chance) =>
        paper.Lay(
            Shape.Corners(-16, 2, -4, -66, 12, -40, 20, 2),
            chance.Pick([Hue.Of("#7BD9D4"), Hue.Of("#F3A6B4"), Hue.Of("#FFD98A"), Hue.Of("#B58AD8")]),
            5,
            light: 0.34f
        );

    static void Star(Paper paper, Chance chance) => paper.Lay(Shape.Star(0, -20, 21, 5, 0.5f, chance.Between(-20, 20)), Stock.Gold, 5);

    /// <summary>
    /// The two broken tips vary on their own, 40 to 80 and 50 to 76 pixels high, while the notch
    /// between them stays at 34.
    /// </summary>
    static void Ruin(Paper paper, Chance chance)
    {
        paper.Lay(
            Shape.Corners(-15, 2, -15, -chance.Between(40, 80), -5, -34, 4, -chance.Between(50, 76), 15, -40, 15, 2),
            Stock.Printed(Hue.Of("#D98A5A"), Pattern.Checks, scale: 0.4f),
            6
        );
    }

    static void Page(Paper paper, Chance chance) =>
        paper.Lay(Shape.Corners(-22, 2, -26, -50, 14, -56, 22, -44, 20, 2), Hue.Of("#FFFDF8"), 7);

    static void Cog(Paper paper, Chance chance) =>
        paper.Lay(Shape.Gear(0, -20, chance.Between(18, 30), 9, chance.Between(0, 40)), chance.Is(0.5f) ? Stock.Gold : Stock.Copper, 5);

    static void Bloom(Paper paper, Chance chance) =>
        paper.Lay(
            Shape.Flower(0, -14, chance.Between(16, 26), 5, chance.Between(0, 60)),
            chance.Pick([Hue.Of("#F08AA4"), Hue.Of("#FFF3DA"), Hue.Of("#D8485E")]),
            5
        );

    static void Bubble(Paper paper, Chance chance) =>
        paper.Lay(Shape.Circle(0, -18, chance.Between(12, 26)), Stock.Glass(Hue.Of("#E6FBFF"), 0.7f), 4);
}
