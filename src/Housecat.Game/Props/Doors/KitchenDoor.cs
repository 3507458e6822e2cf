using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Doors;

/// <summary>The two faces of the butcher's kitchen door, and the noise of battering it.</summary>
public sealed class KitchenDoor : BatteredDoor, IOpenable, ITag
{
    /// <summary>The whole leaf, as the shop sees it.</summary>
    internal SceneObject shopToKitchenDoor;

    /// <summary>Carries the <see cref="KillableDoor"/>.</summary>
    internal SceneObject kitchenToShopDoor;

    /// <summary>Shown in place of the leaf once that is gone.</summary>
    internal MeshRenderer shopToKitchenDoorDistanced;

    private KillableDoor destroyableDoor;

    protected override KillableDoor Battered => destroyableDoor;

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
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        destroyableDoor.OnFirstHit -= HideLeaf;
        destroyableDoor.OnKill -= HideLeaf;
        base.OnDisable();
    }

    private void HideLeaf(KillableDoor door)
    {
        shopToKitchenDoor.SetActive(false);
        shopToKitchenDoorDistanced.Enabled = true;
    }
}
