using Housecat.Content.Kit.Modelling;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Kit;

/// <summary>Screws for the tools that turn them.</summary>
internal static class Screws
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
            look.Add(Cylinder(0.018f, 0.008f, 0.003f, sides: 16).Facing(), Palette.Brass)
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
}
