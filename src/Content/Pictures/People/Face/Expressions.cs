/*
 * Derives a face for a mood from the everyday face and leaves that one unchanged, since it works
 * on record copies. In decides first whether the face is lively, then picks the mouth and passes
 * eyes and brows to the private overloads. Pass the everyday face each time: slants and rises are
 * added to what is there, so moods applied in a row pile up.
 */
using Orvane.Content.Cast;

namespace Orvane.Content.Pictures.People;

/// <summary>Gives a face any mood: brows, lids, gaze and mouth change, its cut and colours stay.</summary>
static class Expressions
{
    public static Face In(this Face face, Mood mood)
    {
        // Who smiles or shouts in the everyday picture shows feelings with an open mouth, the others keep theirs small.
        bool isLively =
            face.Eyes.Gaze == Gaze.Bead || face.Mouth is Mouth.Smile or Mouth.Grin or Mouth.Laugh or Mouth.Fang or Mouth.Shout or Mouth.Cat;
        // The order of the cases counts: a blank face is served before the hidden mouth, and a
        // hidden mouth before all moods. An angry Smirk shouts though it is not lively; in a calm
        // mood a Laugh settles to Calm, while a Cat stays.
        var mouth = mood switch
        {
            // A blank face gets its first smile, and nothing else.
            Mood.Glad when face.Eyes.Gaze == Gaze.None => Mouth.Calm,
            _ when face.Mouth == Mouth.Hidden => Mouth.Hidden,
            Mood.Glad => isLively ? Mouth.Laugh : Mouth.Smile,
            Mood.Sad => Mouth.Frown,
            Mood.Angry => isLively || face.Mouth == Mouth.Smirk ? Mouth.Shout : Mouth.Grit,
            Mood.Startled => Mouth.Sing,
            _ => face.Mouth is Mouth.Cat or Mouth.Flat or Mouth.Pout or Mouth.Smirk ? face.Mouth : Mouth.Calm,
        };
        return face with
        {
            Eyes = In(face.Eyes, mood, isLively),
            OtherEye = face.OtherEye is { } other ? In(other, mood, isLively) : null,
            // Beads tell little without brows.
            Brows = In(face.Eyes.Gaze == Gaze.Bead ? new Brow(Hue.Ink, 0.9f, Rise: 6) : face.Brows, mood),
            Mouth = mouth,
            HasBrowsOnHair = true,
        };
    }

    /// <summary>
    /// Works on one eye. A glad eye that is neither lively nor shut falls through to the last case
    /// and stays as it is.
    /// </summary>
    static Eye In(Eye eye, Mood mood, bool isLively)
    {
        if (eye.Gaze is Gaze.Blank or Gaze.None)
            return eye;
        bool isShut = eye.Gaze is Gaze.Asleep or Gaze.Laughing;
        return mood switch
        {
            Mood.Glad when isLively || isShut => eye with { Gaze = Gaze.Laughing },
            Mood.Calm => eye,
            Mood.Sad when isShut => eye with { Gaze = Gaze.Asleep },
            Mood.Sad => eye with { Lid = Math.Max(eye.Lid, 0.34f), Slant = eye.Slant - 5, LookY = 6 },
            Mood.Angry => Awake(eye) with { Lid = Math.Max(eye.Lid, 0.16f), Slant = eye.Slant + 5 },
            Mood.Startled => Awake(eye) with { Lid = 0, Tall = eye.Tall * 1.12f, Iris = 0.72f },
            _ => eye,
        };
    }

    static Eye Awake(Eye eye) => eye.Gaze is Gaze.Asleep or Gaze.Laughing ? eye with { Gaze = Gaze.Open } : eye;

    /// <summary>
    /// Angle is replaced, Rise is added to and Thick multiplied, so a brow of thickness 0 stays
    /// invisible in every mood.
    /// </summary>
    static Brow In(Brow brow, Mood mood) =>
        mood switch
        {
            Mood.Glad => brow with { Angle = -6, Rise = brow.Rise + 5 },
            Mood.Sad => brow with { Angle = -21, Rise = brow.Rise + 2, Thick = brow.Thick * 1.15f },
            Mood.Angry => brow with { Angle = 20, Rise = brow.Rise - 5, Thick = brow.Thick * 1.2f },
            Mood.Startled => brow with { Angle = -8, Rise = brow.Rise + 13 },
            _ => brow,
        };
}
