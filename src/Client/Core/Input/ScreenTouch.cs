namespace Orvane;

/// <summary>Shows nothing and swallows every touch on its rectangle.</summary>
public sealed class ScreenTouch : TouchArea;
