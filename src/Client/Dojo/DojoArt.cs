/*
 * Gives the dojo's screens constant paths for their pictures, built on one folder prefix, so that
 * a moved folder needs a change in FOLDER alone; HALL, for example, comes out as Dojo/Hall.
 */
namespace Orvane.Dojo;

/// <summary>The resource paths of the dojo's built-in pictures.</summary>
public static class DojoArt
{
    public const string FOLDER = "Dojo/";
    public const string HALL = FOLDER + "Hall";
    public const string YARD = FOLDER + "Yard";
    public const string ROUTE_MAP = FOLDER + "RouteMap";
    public const string RING_TRACK = FOLDER + "RingTrack";
    public const string RING_FILL = FOLDER + "RingFill";
    public const string DRUM = FOLDER + "Drum";
    public const string SEAL = FOLDER + "Seal";
    public const string MAT = FOLDER + "Mat";
    public const string DUMMY = FOLDER + "Dummy";
    public const string BROKEN_DUMMY = FOLDER + "BrokenDummy";
    public const string MALLET = FOLDER + "Mallet";
}
