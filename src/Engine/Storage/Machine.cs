namespace Engine;

public enum Platform { Editor, MacOS, Windows, IPhone, Android, WebGL, Linux }

/// <summary>What the program runs on, as the game's servers know it.</summary>
public static class Machine
{
    /// <summary>One kind of content and one kind of sign-in are made, whatever the desktop below.</summary>
    public static Platform Platform => Platform.Android;
}
