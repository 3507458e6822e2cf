using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Sound;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Doors;

/// <summary>The two faces of the butcher's kitchen door, and the noise of battering it.</summary>
public sealed class KitchenDoor : Component, IOpenable, ITag
{
    /// <summary>The whole leaf, as the shop sees it.</summary>
    internal SceneObject shopToKitchenDoor;

    /// <summary>Carries the <see cref="KillableDoor"/>.</summary>
    internal SceneObject kitchenToShopDoor;

    /// <summary>Shown in place of the leaf once that is gone.</summary>
    internal MeshRenderer shopToKitchenDoorDistanced;

    private AudioEventSystem _audioEventSystem;
    private KillableDoor destroyableDoor;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public void Open()
    {
        HideLeaf(destroyableDoor);
        kitchenToShopDoor.SetActive(false);
    }

    protected override void OnWake()
    {
        destroyableDoor = kitchenToShopDoor.Require<KillableDoor>();
        shopToKitchenDoorDistanced.Enabled = false;
    }

    protected override void OnEnable()
    {
        destroyableDoor.OnFirstHit += HideLeaf;
        destroyableDoor.OnKill += HideLeaf;
        destroyableDoor.OnHit += PlayHit;
    }

    protected override void OnDisable()
    {
        destroyableDoor.OnFirstHit -= HideLeaf;
        destroyableDoor.OnKill -= HideLeaf;
        destroyableDoor.OnHit -= PlayHit;
    }

    private void HideLeaf(KillableDoor door)
    {
        shopToKitchenDoor.SetActive(false);
        shopToKitchenDoorDistanced.Enabled = true;
    }

    private void PlayHit(KillableDoor door, bool isKilled) =>
        _audioEventSystem.PlayOnObject(
            isKilled ? _audioEventSystem.WallBreak : _audioEventSystem.WallHit,
            door.SceneObject
        );
}
