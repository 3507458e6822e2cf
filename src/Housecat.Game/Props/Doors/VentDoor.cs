using Housecat.Engine.Scenes;
using Housecat.Game.Sound;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Doors;

/// <summary>A ventilation grille that can be battered in.</summary>
public sealed class VentDoor : Component, IOpenable, ITag
{
    internal KillableDoor killableDoor;
    internal KillableDoorPart[] parts = [];

    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void Open()
    {
        killableDoor.DisableColliders();
        foreach (var part in parts)
            part.ImmediateHide();
    }

    protected override void OnEnable() => killableDoor.OnHit += PlayHit;

    protected override void OnDisable() => killableDoor.OnHit -= PlayHit;

    private void PlayHit(KillableDoor door, bool isKilled) =>
        _audioEventSystem.PlayOnObject(
            isKilled ? _audioEventSystem.VentWallBreak : _audioEventSystem.VentWallHit,
            door.SceneObject
        );
}
