/*
 * In state 1, completes each board that Init found in the scene, after the base class's delay; no
 * tags narrow the search.
 */
using Housecat.Game.Props.Passwords;

namespace Housecat.Game.Quests.ScenePoints.Locks;

/// <summary>Leaves every password board opened.</summary>
public sealed class ScenePointUpdatePasswordLogic : TargetsScenePoint<PasswordBoardLogic>
{
    protected override IEnumerable<PasswordBoardLogic?> FindTargets() => Scene.FindAll<PasswordBoardLogic>();

    protected override void Change(PasswordBoardLogic target) => target.Complete();
}
