using Housecat.Game.Props.Pipes;

namespace Housecat.Game.Quests.ScenePoints.Attaching;

/// <summary>Leaves every piece of the pipe board in its place.</summary>
public sealed class ScenePointCompletePipeGame : ScenePoint
{
    private PipeCompleteLogic? pipeCompleteLogic;

    public override void Init() => pipeCompleteLogic = Scene.Find<PipeCompleteLogic>();

    public override void RealizeState()
    {
        if (StateIndex == 1)
            pipeCompleteLogic?.Complete();
    }
}
