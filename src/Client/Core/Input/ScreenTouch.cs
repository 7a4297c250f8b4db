namespace Orvane;

/// <summary>An invisible graphic that blocks every touch on its rectangle.</summary>
public sealed class ScreenTouch : TouchArea;
