/*
 * Builds a hatch that slides up in a fixed frame, a card reader beside it and the pass that
 * belongs to it. MoveableObjectLogic holds the movement between two points on the frame, and
 * ShaftDoor ties it to the lock and the pass. All three refer to the same objects, so the pass
 * must be settled before the lock is made, and the lock before ShaftDoor.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The hatch of a shaft, and the pass that opens it.</summary>
public static class ShaftDoors
{
    /// <summary>A hatch to stand against a wall, with a reader beside it.</summary>
    /// <param name="pass">A <see cref="PassKey"/>; by default it lies in front.</param>
    public static Prop Shaft(Prop? pass = null)
    {
        // The posts leave 0.6 between them, just the width of the hatch. The dark bands are 0.003
        // larger than the posts all through, so they show on each face without flickering.
        var shaft = Prop.Named("Shaft door")
            .Looks(
                new Model()
                    .Solid(Box(0.07f, 0.7f, 0.12f).At(0.335f).Paired(), Palette.SafetyYellow)
                    .Solid(Box(0.74f, 0.07f, 0.12f).At(y: 0.7f), Palette.SafetyYellow)
                    .Add(Box(0.073f, 0.06f, 0.123f).At(0.335f, 0.32f).Row(4, y: 0.16f).Paired(), Palette.Charcoal)
                    .Glossy()
            )
            .Fixed(SurfaceMaterial.Metal);
        var leaf = new Model()
            .Solid(Box(0.6f, 0.7f, 0.03f), Palette.Steel)
            .Add(Box(0.5f, 0.03f, 0.05f).At(y: 0.34f).Row(6, y: 0.1f), Palette.Slate);
        // A kinematic body of its own lets the hatch slide while the frame stays fixed.
        var door = shaft
            .Part("Hatch", leaf.Glossy().Floating())
            .With(new Rigidbody { IsKinematic = true })
            .Tagged<SeparateRigidbodyTag>();
        // The hatch is 0.7 high but rises 0.66, so its lowest 0.04 still shows under the lintel
        // when open.
        var opening = new MoveableObjectLogic
        {
            _visual = door.Transform,
            _initialTransform = shaft.Point("Shut"),
            _targetTransform = shaft.Point("Open", Vector3.Up * 0.66f),
            TransitionDuration = 1,
        };
        // Only a missing pass is made and laid 0.6 in front of the hatch. One from the caller is
        // not placed here, so the caller has to put it within reach.
        pass ??= PassKey().Under(shaft, new(0.2f, 0.02f, -0.6f), turn: 30);
        // The front of the box is at z = -0.01 and that of the light at -0.013, so the light
        // stands out a little.
        var reader = new Model()
            .Add(Box(0.14f, 0.16f, 0.06f).Centred().At(z: 0.02f), Palette.Charcoal)
            .Add(Block(0.02f, 0.1f, 0.004f).Centred().At(z: -0.011f), Palette.Mint.Glowing());
        // At 0.46 the reader, 0.14 wide, begins at 0.39, just clear of the post that ends at 0.37.
        var slot = shaft.AddLock(pass, new(0.46f, 0.35f, 0), reader.Floating());
        return shaft
            .With(opening)
            .Tagged<AudioPlayerBigMovingObject>()
            .With(
                new ShaftDoor
                {
                    _attacher = slot,
                    _door = opening,
                    _key = pass,
                }
            );
    }

    /// <summary>
    /// The black band and the red mark are each a millimetre or two thicker than the card, so they
    /// show on both of its sides.
    /// </summary>
    public static Prop PassKey() =>
        Prop.Named("Pass")
            .Looks(
                new Model()
                    .Add(Box(0.085f, 0.012f, 0.13f, 0.005f).Centred(), Palette.SafetyYellow)
                    .Add(Block(0.086f, 0.013f, 0.02f).Centred().At(z: -0.03f), Palette.Ink)
                    .Add(Block(0.025f, 0.014f, 0.025f).Centred().At(z: 0.02f), Palette.Tomato)
                    .Glossy()
                    .Floating()
            )
            .AsKey()
            .Mouthful()
            .Tagged<PassKeyTag>();
}
