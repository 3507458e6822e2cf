using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Attaching;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What holds the garage's parts on for good.</summary>
internal static class Fastenings
{
    /// <summary>Metres that a loose screw stands out.</summary>
    private const float Proud = 0.05f;

    /// <summary>Adds a screw that goes in along +Z.</summary>
    public static Screw AddScrew(this Prop owner, ScrewType type, Vector3 at)
    {
        // Red for as long as it shows, which is until the screw is in.
        var look = new Model().Add(Rod(default, new(0, 0, Proud), 0.009f), Palette.Tomato);
        if (type == ScrewType.WheelBolt)
            look.Add(Cylinder(0.024f, 0.018f, sides: 6).Facing(), Palette.Brass);
        else
            look.Add(Cylinder(0.018f, 0.008f, 0.003f).Facing(), Palette.Brass)
                .Add(Block(0.028f, 0.005f, 0.018f).Centred(), Palette.Ink);
        Prop screw = owner.Point("Screw", at).SceneObject;
        screw
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = SurfaceMaterial.Metal })
            .Tagged<DistanceCheckAgent>();
        return screw.SceneObject.Add(
            new Screw
            {
                _screwType = type,
                _screwBody = screw.Part("Head", look.Glossy().Floating()).Transform,
                _unscrewedPosition = new(0, 0, -Proud),
            }
        );
    }

    /// <summary>The nail that the mechanic never gets in.</summary>
    public static Prop NailInPlank() =>
        Prop.Named("Nail in a plank")
            .Looks(
                new Model()
                    .Add(Box(0.12f, 0.02f, 0.5f, 0.004f), Palette.Pine)
                    .Add(Cylinder(0.004f, 0.07f, sides: 6), Palette.Silver)
                    .Add(Cylinder(0.011f, 0.004f, sides: 8).At(y: 0.07f), Palette.Silver)
            )
            .Fixed();

    /// <summary>Swaps a key, once it is seated where its first ghost is, for a part that cannot be taken out.</summary>
    public static Prop StaysAs(this Prop key, Prop fitted)
    {
        var ghost = key.Get<AttacherHologram>();
        (ghost._replaceObject, ghost._oldObject, ghost._newObject) = (true, key, fitted);
        ghost._deactivateAttacherFunctionality = true;
        ghost._attacher.Get<AttacherInteractable>()!._waitsForLock = true;
        fitted.SceneObject.SetActive(false);
        return key;
    }

    /// <summary>A lifeless copy of a prop's own mesh.</summary>
    public static Prop CopyAt(this Prop thing, Transform place) =>
        Prop.Named($"Fitted {thing.SceneObject.Name.ToLowerInvariant()}")
            .With(new MeshRenderer(thing.Renderer.Mesh!, thing.Renderer.SharedMaterials))
            .Under(place.SceneObject);
}
