/*
 * Builds a roller gate from a fixed frame and a separate shutter that moves within it. The frame
 * is the parent of the shutter, of the two chains and of the points that mark shut and open, so
 * the whole gate can be placed as one. RollersLogic gets the near chain, the shutter and both
 * points, while RollerDoorway gets both chains and the width. The parts have to exist before these
 * components, which only hold references to them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Ropes;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The shutter between the bay and the workshop.</summary>
public static class RollerGates
{
    /// <summary>
    /// The clear opening in metres. Frame, slats, chains and travel are all derived from these two.
    /// </summary>
    public const float Width = 2;
    public const float Height = 2.2f;

    /// <summary>
    /// Its origin is in the middle of a wall between two rooms, into which it rises. Each side has a chain.
    /// </summary>
    public static Prop RollerGate()
    {
        const int Slats = 14;
        // Half the depth of the frame without its margin. The chains are set off from it too, so a
        // deeper frame pushes them outwards.
        const float Face = 0.1f;
        // The housing is 2.9 wide and shifted by 0.25, so it reaches from -1.2 to 1.7 and covers
        // the chains at x = 1.4.
        var gate = Prop.Named("Roller gate")
            .Looks(
                new Model()
                    .Add(Box(Width + 0.9f, 0.3f, 0.62f, 0.08f).At(0.25f, Height + 0.04f), Palette.Slate.Glossy())
                    .Add(
                        Box(0.1f, Height + 0.05f, Face * 2 + 0.09f).At(Width / 2 + 0.04f).Paired(),
                        Palette.SafetyYellow
                    )
                    .Add(
                        Block(0.104f, 0.1f, Face * 2 + 0.094f).At(Width / 2 + 0.04f, 0.55f).Row(4, y: 0.25f).Paired(),
                        Palette.Charcoal
                    )
            )
            .Fixed(SurfaceMaterial.Metal);
        // Row spreads its copies evenly about the given place. A slat is 2.2 / 14 = 0.157 high,
        // and the middle of the row is set half a slat below half the height, so that the lowest
        // starts at 0 and the highest ends at 2.2. Only the plain block at the end is solid; the
        // slats and fittings are just for looks.
        var slats = new Model()
            .Add(
                Box(Width, Height / Slats, 0.05f, 0.02f)
                    .At(y: Height / 2 - Height / Slats / 2)
                    .Row(Slats, y: Height / Slats),
                Palette.Steel.Glossy()
            )
            .Add(Box(0.3f, 0.03f, 0.03f, 0.012f).At(0, 0.17f, -0.055f), Palette.Charcoal.Glossy())
            .Add(Box(0.03f, 0.05f, 0.04f, 0.01f).Row(2, x: 0.25f).At(0, 0.16f, -0.035f), Palette.Charcoal.Glossy())
            .Add(
                Cylinder(0.012f, 0.006f, 0.002f, sides: 12).Facing().Row(8, x: Width / 8).At(0, 0.05f, -0.034f),
                Palette.Charcoal.Glossy()
            )
            .Add(Block(Width, Height, 0.02f), Palette.Slate.Glossy())
            .Add(Box(Width, 0.1f, 0.07f), Palette.SafetyYellow.Glossy())
            .Add(
                Card(0.9f, 0.3f).At(0, 1.2f, -0.028f),
                Pictures.Sign("WORKSHOP", Palette.Ink, Palette.SafetyYellow, aspect: 3)
            )
            .Solid(Block(Width, Height, 0.06f));
        // Kinematic, because the shutter is moved through its transform and must not fall or be
        // pushed. The speedometer sits on the shutter itself, the thing whose speed RollersLogic
        // reads.
        var leaf = gate.Part("Shutter", slats.Floating())
            .With(new Rigidbody { IsKinematic = true })
            .Tagged<SeparateRigidbodyTag>()
            .Tagged<Speedometer>();

        // Only this chain carries the tag and drives RollersLogic. Both components must get the
        // same rope, so it is made once and kept.
        var chain = Chain("Roller chain", side: -1).Tagged<RollersTag>().Get<Rope>();
        // Open lies 2.12 above shut, so the yellow bar at the foot of the shutter stays in sight
        // just under the housing, which begins at 2.24.
        return gate.With(
                new RollersLogic
                {
                    _rope = chain,
                    _rollersSpeedometer = leaf.Get<Speedometer>(),
                    _visual = leaf.Transform,
                    _initialPosition = gate.Point("Shut"),
                    _targetPosition = gate.Point("Open", Vector3.Up * (Height - 0.08f)),
                }
            )
            .With(
                new RollerDoorway
                {
                    _chain = chain,
                    _farChain = Chain("Far roller chain", side: 1).Get<Rope>(),
                    _width = Width,
                }
            )
            .With(new OpeningCover(leaf.Renderer));

        // The side is -1 or 1 and picks the face of the wall, at z = -0.24 or 0.24. From 0.55 a
        // cord of 1.75 reaches up to 2.3, just inside the housing.
        Prop Chain(string name, int side) =>
            gate.PullRope(
                name,
                ControlLooks.Pull(Palette.Tomato),
                new(Width / 2 + 0.4f, 0.55f, side * (Face + 0.14f)),
                cord: Height - 0.45f,
                pull: 0.25f
            );
    }
}
