namespace Housecat.Game.Cat;

/// <summary>The order in which input reaches the cat's body: all in one frame, and before physics is simulated.</summary>
internal static class CatOrder
{
    public const int Widgets = -250;
    public const int Listener = -240;
    public const int Sensors = -230;
    public const int Movement = -220;
    public const int AfterMovement = -210;
}
