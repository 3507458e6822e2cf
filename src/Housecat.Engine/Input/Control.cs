namespace Housecat.Engine.Input;

/// <summary>Something that is up or down: a key or a mouse button. Either converts to it.</summary>
public readonly record struct Control
{
    internal const int Count = FirstMouseButton + (int)MouseButton.Middle + 1;
    internal const int FirstMouseButton = (int)Key.LeftAlt + 1;

    internal Control(int index) => Index = index;

    internal int Index { get; }

    public static implicit operator Control(Key key) => new((int)key);

    public static implicit operator Control(MouseButton button) => new(FirstMouseButton + (int)button);

    public override string ToString() =>
        Index < FirstMouseButton ? $"{(Key)Index}" : $"{(MouseButton)(Index - FirstMouseButton)} button";
}
