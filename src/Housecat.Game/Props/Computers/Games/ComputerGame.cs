using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Computers.Games;

/// <summary>A game on the computer's screen. Its object is active only while it is open.</summary>
public abstract class ComputerGame : Behaviour
{
    public abstract void StartGame();
}

/// <summary>Only a title screen.</summary>
public sealed class SnakeGameLogic : ComputerGame
{
    public override void StartGame() { }
}

/// <summary>Only a title screen.</summary>
public sealed class SpikesGameLogic : ComputerGame
{
    public override void StartGame() { }
}

public sealed class Dino : Component;

/// <summary>Beside a collider that ends the run.</summary>
public sealed class DinoObstacle : Component;
