namespace Housecat.Game.Props.Doors;

/// <summary>A tool that batters a door down in fewer blows.</summary>
public interface IKillDoor;
