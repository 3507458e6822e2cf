using Housecat.Engine.Routines;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Characters.Granny.Glances;

/// <summary>Watches the cat while it is on the table between her and the television.</summary>
public sealed class LookAtCatNearTV : CharacterAction
{
    private static readonly Vector3 Offset = new(0f, -0.025f, 0f);

    internal DistanceCheckArea catTableArea;

    private DistanceCheckAgent _catAgent;
    private bool _catWasOnTable;

    public void Construct(Locomotion cat) => _catAgent = cat.Presence;

    private bool IsCatOnTable => _catAgent.Areas.Contains(catTableArea);

    /// <summary>It begins again on every step while the table is empty, so that case must cost nothing.</summary>
    protected override IEnumerator<Wait> OnPerformAction() =>
        IsCatOnTable ? Stare() : Enumerable.Empty<Wait>().GetEnumerator();

    private IEnumerator<Wait> Stare()
    {
        while (IsCatOnTable)
        {
            _catWasOnTable = true;
            Look.SetLookAtTarget(CatHead, Offset);
            yield return Wait.PhysicsStep;
        }
    }

    protected override void OnCompleteAction(bool success)
    {
        if (_catWasOnTable)
            Look.FreeLookAtTarget();
        _catWasOnTable = false;
        ResetAction();
    }
}
