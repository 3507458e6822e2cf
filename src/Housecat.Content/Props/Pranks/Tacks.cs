using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Pranks.Traps;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Things to leave where people walk and sit.</summary>
public static class Tacks
{
    /// <summary>It only fells a person who has been told of it.</summary>
    public static Prop DrawingPin() =>
        Prop.Named("Drawing pin")
            .Looks(
                new Model()
                    .Add(Cylinder(0.035f, 0.012f, 0.005f), Palette.Tomato)
                    .Add(Cone(0.006f, 0.05f).At(y: 0.01f), Palette.Steel)
                    .Solid(Block(0.06f, 0.05f, 0.06f))
                    .Glossy()
            )
            .Body(0.5f, material: SurfaceMaterial.Metal)
            .Grabbable()
            .With(new PinButton { _layers = LayerMask.Of(GameLayers.Character) });
}
