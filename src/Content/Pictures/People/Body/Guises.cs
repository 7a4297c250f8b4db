namespace Orvane.Content.Pictures.People;

/// <summary>The looks of one person by style id.</summary>
public sealed class Guises : Dictionary<int, Look>;
