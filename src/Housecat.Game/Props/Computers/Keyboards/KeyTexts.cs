namespace Housecat.Game.Props.Computers.Keyboards;

/// <summary>What the keys other than the digits and the comma report.</summary>
public static class KeyTexts
{
    public const string Enter = "enter";
    public const string Backspace = "backspace";
    public const string Left = "left";
    public const string Right = "right";
    public const string Down = "down";

    public static bool IsTypable(string keyChar) => keyChar is [(>= '0' and <= '9') or ','];
}
