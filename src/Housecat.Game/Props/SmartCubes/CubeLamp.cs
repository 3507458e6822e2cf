using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.SmartCubes;

/// <summary>Shines on a cube while a word has reached it, so that the player sees which one is out of line.</summary>
public sealed class CubeLamp : Behaviour
{
    internal SceneObject _light;

    private SmartCube _cube;

    protected override void OnWake() => _cube = Require<SmartCube>();

    protected override void OnEnable() => _cube.OnApprovedChainStateChanged += Switch;

    protected override void OnDisable() => _cube.OnApprovedChainStateChanged -= Switch;

    protected override void OnStart() => Switch();

    private void Switch(ChainQuest chain = default, bool isApproved = false) =>
        _light.SetActive(_cube.ApprovedChainQuests.Count > 0);
}
