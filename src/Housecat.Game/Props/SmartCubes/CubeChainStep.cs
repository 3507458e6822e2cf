namespace Housecat.Game.Props.SmartCubes;

public enum SmartCubeType
{
    RedCube = 0,
    GreenCube = 1,
    BlueCube = 2,
    YellowCube = 3,
    PurpleCube = 4,
    OrangeCube = 5,
    WhiteCube = 6,
    BlackCube = 7,
    TurquoiseCube = 8,
    CoralCube = 9,
}

public enum SmartCubeSide
{
    FrontSide = 0,
    BackSide = 1,
    LeftSide = 2,
    RightSide = 3,
    TopSide = 4,
    BottomSide = 5,
}

public enum ChainQuest
{
    NameOfMaster = 0,
    BookColors = 1,
}

/// <summary>
/// Says which face of which cube must touch a face of the cube that owns the step, for a chain to pass between them.
/// </summary>
public sealed record CubeChainStep(
    ChainQuest ChainQuest,
    SmartCubeSide MyCubeSide,
    SmartCubeType AttachedCubeType,
    SmartCubeSide AttachedCubeSide
)
{
    /// <summary>Its cube starts the chain, and so is approved from the start.</summary>
    public bool IsFirstStep { get; init; }

    /// <summary>The chain is complete when it reaches its cube.</summary>
    public bool IsFinalStep { get; init; }
}
