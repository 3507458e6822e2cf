namespace Housecat.Game.Machines.Puzzles;

/// <summary>A piece of a jigsaw.</summary>
public sealed class PuzzlePanel : PuzzlePlace;
