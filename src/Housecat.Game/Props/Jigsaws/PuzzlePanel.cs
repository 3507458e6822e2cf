namespace Housecat.Game.Props.Jigsaws;

/// <summary>A piece of a jigsaw.</summary>
public sealed class PuzzlePanel : PuzzlePlace;
