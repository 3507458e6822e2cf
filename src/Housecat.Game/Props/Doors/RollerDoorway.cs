using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Ropes;

namespace Housecat.Game.Props.Doors;

/// <summary>
/// Keeps a roller gate's two chains in step, and walkers out of its doorway while it is down. It runs along the world's
/// X.
/// </summary>
public sealed class RollerDoorway : Behaviour
{
    // Metres. Walkers keep clear of the leaf, and of the posts on either side.
    private const float Depth = 0.7f;
    private const float PostClearance = 0.3f;

    /// <summary>The one that the gate, tasks and characters follow.</summary>
    internal Rope _chain;

    /// <summary>On the other side, so that the cat can't shut itself in.</summary>
    internal Rope _farChain;

    /// <summary>Metres.</summary>
    internal float _width = 2f;

    protected override void OnEnable()
    {
        _chain.OnStateChanged += Follow;
        _farChain.OnStateChanged += PassOn;
        Navigation.GraphsUpdated += BlockIfDown;
    }

    protected override void OnDisable()
    {
        _chain.OnStateChanged -= Follow;
        _farChain.OnStateChanged -= PassOn;
        Navigation.GraphsUpdated -= BlockIfDown;
    }

    protected override void OnStart() => BlockIfDown();

    private Bounds Doorway(float width) => new(Transform.Position + Vector3.Up / 2f, new(width, 1f, Depth));

    private void PassOn(PhysicController farChain, int state, float linearSpeed, float angularSpeed)
    {
        if (state == _chain.StateIndex)
            return;

        _chain.ChangeStateController(state);
    }

    private void Follow(PhysicController chain, int state, float linearSpeed, float angularSpeed)
    {
        if (state != _farChain.StateIndex)
            _farChain.ChangeCopyRopeState(state);

        // Whatever moved it, the next pull at either chain must move it back.
        _chain.Require<TouchHoldInteractable>().interactValue = 1 - state;
        _farChain.Require<TouchHoldInteractable>().interactValue = 1 - state;

        if (state == 1)
            Navigation.SetWalkable(Doorway(_width - 2f * PostClearance), isWalkable: true);
        else
            BlockIfDown();
    }

    /// <summary>
    /// Also after every change to the graphs, since the car's crash puts them back as they were scanned.
    /// </summary>
    private void BlockIfDown()
    {
        if (_chain.StateIndex == 1)
            return;

        foreach (var graph in Navigation.Graphs)
            if (graph.WalkableArea(Doorway(_width)) > 0f)
                Navigation.SetWalkable(Doorway(_width), isWalkable: false);
    }
}
