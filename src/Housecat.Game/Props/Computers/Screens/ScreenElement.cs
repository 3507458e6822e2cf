using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Computers.Screens;

/// <summary>What a flash drive carries. A game's value also says which game an icon opens.</summary>
public enum SpecialsContentType
{
    None = 0,
    PronFolder = 1,
    DinoGame = 2,
    SnakeGame = 3,
    SpikesGame = 4,
}

/// <summary>
/// Something on the computer's screen that can be clicked. The cursor finds it by a collider on its object.
/// </summary>
public abstract class ScreenElement : Behaviour
{
    /// <summary>The arrow keys can reach it.</summary>
    public bool IsActive;

    public SpecialsContentType SpecialContentType;

    public virtual bool UseFrame => true;

    public virtual void ClickAction() { }

    public virtual void DoubleClickAction() { }
}
