namespace Engine;

/// <summary>The keys that the game and its text fields know.</summary>
public enum Key
{
    V = 86,
    Escape = 256,
    Enter = 257,
    Tab = 258,
    Backspace = 259,
    Delete = 261,
    Right = 262,
    Left = 263,
    Down = 264,
    Up = 265,
    Home = 268,
    End = 269,
    LeftControl = 341,
    LeftCommand = 343,
    RightControl = 345,
}
