/*
 * Relays the shop's tills, showcases, welcome board, trash can and sticker machine to the hub. It
 * is all wired with the butcher shop group, so EraseDataButcherShop silences the whole set.
 * Nothing here is wired while hidden, except a piece of a Breakable.
 */
using Housecat.Engine.Physics;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Showcases;
using Housecat.Game.Props.Stickers;
using Housecat.Game.Props.Tills;
using Housecat.Game.Props.Trash;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<CashBlocker>? OnCashBlockerAccessed;
    public event Action<SurfaceMarker>? OnShowcaseFoodMagneted;
    public event Action<bool>? OnButcherStoreOpenCloseStateChanged;
    public event Action<SurfaceMarker>? OnButcherSurfaceTrashed;
    public event Action<RaycastHit>? OnStickerSticked;
    public event Action? OnFishShowcaseOpened;

    private void WireTills(PropWiring wire) =>
        wire.All<CashBlocker>(prop => prop.OnAccessed += blocker => wire.To(OnCashBlockerAccessed)?.Invoke(blocker));

    private void WireShowcaseFood(PropWiring wire) =>
        wire.One<MagneticShowcaseFoodArea>(prop =>
            prop.OnSurfaceMagneted += food => wire.To(OnShowcaseFoodMagneted)?.Invoke(food)
        );

    /// <summary>
    /// The board and the can are found separately, so a scene with only one of them still relays
    /// that one. The bool is true when the store is open.
    /// </summary>
    private void WireSignAndBin(PropWiring wire)
    {
        wire.One<WellcomeBoard>(prop =>
            prop.OnChangeWellcomeState += isOpen => wire.To(OnButcherStoreOpenCloseStateChanged)?.Invoke(isOpen)
        );
        wire.One<TrashCanLogic>(prop =>
            prop.OnSurfaceTrashed += trash => wire.To(OnButcherSurfaceTrashed)?.Invoke(trash)
        );
    }

    private void WireStickers(PropWiring wire) =>
        wire.One<StickerMachine>(prop => prop.OnStickerSticked += hit => wire.To(OnStickerSticked)?.Invoke(hit));

    /// <summary>
    /// Each showcase in play raises the same hub event without an argument, so a listener learns
    /// that one was opened but not which.
    /// </summary>
    private void WireShowcases(PropWiring wire) =>
        wire.All<ShowcaseLogic>(prop => prop.OnLockOpened += () => wire.To(OnFishShowcaseOpened)?.Invoke());
}
