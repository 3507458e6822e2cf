using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Content.Locations.ButcherShop;

/// <summary>
/// What lies north of the kitchen. The vent leads up to the attic, whose hatch drops into the cold room; from there
/// the way goes on through the octopuses' home and the secret room to the vault.
/// </summary>
internal static class BackOfShop
{
    public static void Add(Room kitchen, Prop banknote, Room[] front)
    {
        var vents = Vents.Add(kitchen, banknote);
        var shaft = vents[^1];
        var cold = kitchen.Beside(
            Side.North,
            "Cold room",
            width: 5.4f,
            depth: 4.8f,
            ColdRoom.Style,
            shift: 2.6f,
            Room.UsualHeight
        );
        var attic = shaft.Above("Attic", width: 6.4f, depth: 5, Attic.Style, shift: (0, -2.6f), height: 2.3f);
        var home = cold.Beside(Side.North, "Octopus home", width: 4.2f, depth: 3.8f, OctopusHome.Style, shift: 1.6f);
        var den = home.Beside(Side.East, "Butcher's den", width: 4.6f, depth: 4, Den.Style);
        var vault = den.Beside(Side.North, "Vault", width: 4.6f, depth: 5, Vault.Style);

        kitchen.DoorwayTo(cold, at: 5.2f, width: 1.2f, height: 2);
        shaft.StairwellTo(attic, new Rect(0.25f, 0.6f, 1.1f, 0.8f));
        cold.StairwellTo(attic, new Rect(2.15f, 1.85f, 0.9f, 0.9f))
            .DoorwayTo(home, ColdRoom.WayOn, width: 0.8f, height: 0.9f);
        home.DoorwayTo(den, OctopusHome.WayOn, width: 0.8f, height: 0.9f);
        den.DoorwayTo(vault, Den.WayOn, width: 1.1f, height: 1.35f);

        ColdRoom.Furnish(cold, OctopusHome.Furnish(home));
        Attic.Furnish(attic);
        Den.Furnish(den);
        Vault.Furnish(vault);

        ShowTheWay([kitchen, .. front], [.. vents, attic], [cold, home, den, vault]);
    }

    /// <summary>Up by the ladder in the vents, and down by the hatch.</summary>
    /// <param name="shop">The kitchen first.</param>
    /// <param name="back">The cold room first.</param>
    private static void ShowTheWay(Room[] shop, Room[] upstairs, Room[] back)
    {
        var (kitchen, duct, shaft, attic) = (shop[0], upstairs[0], upstairs[^2], upstairs[^1]);
        kitchen.WayTo(new(0.8f, 0.4f, kitchen.Depth), upstairs).WayTo(new(5.2f, 0.8f, kitchen.Depth), back);
        duct.WayTo(new(0.4f, 0.4f, 0), [.. shop, .. back]);
        shaft.WayTo(new(0.8f, 0.6f, 1.2f), attic);
        attic.WayTo(new(5.2f, 0.2f, 1.1f), [.. shop, .. upstairs[..^1], .. back]);
        back[0].WayTo(new(2.6f, 0.8f, 0), [.. shop, .. upstairs]);
    }

    /// <summary>A group that the story shows and hides, so nothing in it is merged into the room.</summary>
    public static Prop Changeable(this Room room, string name, Action<Ledge> fill)
    {
        var group = room.Spot(name, Vector3.Zero);
        fill(new Ledge(group, Vector3.Zero, 0));
        foreach (var renderer in group.SceneObject.GetAllInChildren<MeshRenderer>(includeInactive: true))
            renderer.IsStatic = false;
        return group;
    }

    /// <summary>Tags a rocker switch's on button, and keeps it awake, so that a save can press it from afar.</summary>
    public static void RestoredBy<TTag>(this Tumbler rocker)
        where TTag : Component, new()
    {
        new Prop(rocker.onButton.SceneObject).StaysAwake().Tagged<TTag>();
        new Prop(rocker.offButton.SceneObject).StaysAwake();
    }
}
