/*
 * Makes the pictures of story characters from the DramaCharacter table: LookOf finds a row's look
 * and stage, Speaking puts that look in the row's mood, and StylePictures makes the sheets. Sheets
 * is lazy, so a row without a stage throws only when the enumeration reaches it.
 */
using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Pictures.People;

/// <summary>
/// Those who speak in stories, in all moods: the face beside their words, and the portraits that fill the screen. They wear what
/// their small figure wears, and hold nothing.
/// </summary>
static class Speakers
{
    public static IEnumerable<Sheet> Sheets(Tables tables)
    {
        foreach (var row in tables.Array<DramaCharacter>())
        {
            var (look, scene) = LookOf(row);
            var pictures = new StylePictures(row.thumbnail_id, Rarity.A, Speaking(look, (Mood)(row.thumbnail_id % 10)), Worlds.Of(scene));
            // Each row gives a balloon, but the whole picture comes only from a row whose style_id
            // equals its thumbnail_id.
            yield return pictures.Balloon();
            if (row.style_id == row.thumbnail_id)
                yield return pictures.Whole();
        }
    }

    static (Look Look, int Scene) LookOf(DramaCharacter row)
    {
        if (row.drama_character_type == DramaCharacterType.Npc)
        {
            var guest = Array.Find(Guestbook.Guests, guest => guest.Dot == row.dot_id);
            return (guest.Look, guest.Portrait);
        }
        // The dot_id may name a guise or a person; a person appears in their first guise, whose id
        // then also picks the stage.
        var guise = Array.Find(Troupe.Guises, guise => guise.Id == row.dot_id)
            ?? Array.Find(Troupe.People, person => person.Id == row.dot_id)!.Guises[0];
        return (Wardrobe.Of(guise), guise.Id);
    }

    static Look Speaking(Look look, Mood mood) =>
        look with
        {
            Face = look.Face.In(mood),
            Pose = Poses.Speak with { Tilt = TiltIn(mood) },
            Weapon = [],
            IsMirrored = false,
        };

    static float TiltIn(Mood mood) =>
        mood switch
        {
            Mood.Glad => -6,
            Mood.Sad => 9,
            Mood.Angry => 3,
            Mood.Startled => -3,
            _ => 2,
        };
}
