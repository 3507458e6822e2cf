/*
 * Builds porches that lead to other scenes, measured in metres, with the wall at z = 0 and the
 * doors towards negative z. Locked does the assembly: it stands up the model from Porch, hangs two
 * sliding leaves, puts the lock on the right one, adds the name, the arrival point and the areas,
 * and hands them to one TransitionHole. Open calls Locked and then seats the key itself. Facing
 * and LockOf look up parts of a finished hole, so they need one that Open or Locked has returned.
 * The sizes at the top are shared by looks, colliders and areas.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.World.Presence;

namespace Housecat.Content.Props;

/// <summary>
/// The little gabled porches through which the cat goes from one location to another. They stand against a wall.
/// </summary>
public static class CatHoles
{
    // Metres. The porch is deep enough for the whole cat.
    private const float Depth = 0.42f;

    /// <summary>Thick enough to hide a skirting board.</summary>
    private const float Back = 0.05f;

    /// <summary>
    /// The side walls leave an opening 0.46 m wide, and the two leaves of 0.25 m cover it with 2 cm
    /// to spare on either side. Porch, Locked, LockedFront and AddSweeper all reckon with these
    /// figures, so a change here moves the colliders along with the looks.
    /// </summary>
    private const float Width = 1.02f;
    private const float Eaves = 0.68f;
    private const float LeafWidth = 0.25f;
    private const float LeafHeight = 0.6f;
    private const float LeafDepth = 0.024f;
    /// <summary>
    /// The outer face of the closed leaves, at z = -0.444. They run in front of the walls and not
    /// between them, which is what lets them slide aside.
    /// </summary>
    private const float DoorFace = -Depth - LeafDepth;

    /// <summary>A way that is always open. It brings its own key.</summary>
    public static Prop Open(SceneType to = SceneType.OutsideScene, string name = "Garden", Colour? colour = null)
    {
        // Key and porch fall back to the same colour, since the colour is how a player tells which
        // key belongs to which door.
        var key = Keys.DoorKey(colour ?? Palette.Leaf, $"{name} key");
        var hole = Locked(to, name, key, colour ?? Palette.Leaf);
        var keyhole = hole.Get<TransitionHole>()._attacher;
        (keyhole._isNeedAttachKeyOnStart, keyhole._triggerMask) = (true, LayerMask.None);
        // The key becomes a part of the hole first and is moved to the lock last, so that its
        // final place is the one the lock gives it.
        key.Under(hole);
        keyhole.KeyToLockPosition();
        return hole;
    }

    /// <summary>
    /// A way that opens for good once its key is seated. Cats that come from there arrive in front of it. Its lock,
    /// which a scene point needs a tag on, is <see cref="LockOf"/>.
    /// </summary>
    /// <param name="name">Written across the doors; a dozen letters fit.</param>
    public static Prop Locked(SceneType to, string name, Prop key, Colour colour)
    {
        // Everything below is placed in the hole's own space, so the finished prop can be moved
        // and turned as one.
        var hole = Prop.Named($"Way to {name}").Looks(Porch(colour)).Fixed();
        // Relative to a leaf: the middle of its front face, 24 cm up. The drawn keyhole is added
        // to the leaf's model at this offset and the lock is put at closed + plate in the hole's
        // space, so both land on the same spot, (0.125, 0.245, -0.444).
        var plate = new Vector3(0f, 0.24f, -LeafDepth / 2);
        var size = new Vector3(LeafWidth, LeafHeight, LeafDepth);
        var closed = new Vector3(LeafWidth / 2, 0.005f, -Depth - LeafDepth / 2);
        // One centimetre short of a leaf's width. The right leaf goes from x = 0 to 0.25 when shut
        // to x = 0.24 to 0.49 when open, which clears the opening's edge at 0.23 and still ends
        // within the porch's side at 0.51.
        var travel = Vector3.Right * (LeafWidth - 0.01f);
        var left = hole.AddSlideDoor(Leaf(colour, side: -1), size, closed with { X = -closed.X }, -travel);
        var right = hole.AddSlideDoor(Leaf(colour, side: 1).Add(Keys.Keyhole(colour), plate), size, closed, travel);

        // The key slides away with the door, so nothing may be left behind in the doorway to aim at or bump into.
        var keyhole = hole.AddLock(key, closed + plate);
        keyhole.LockTransform.SetParent(right._door);

        // From anywhere on the doors.
        var slot = keyhole.Get<AttacherInteractable>()!;
        // The far upper corner of the left leaf is about 0.52 m from the lock, so a smaller radius
        // would leave that corner out.
        slot._aimRadius = 0.55f;
        // The key has to carry an AttacherHologram, and the lock a SphereCollider at or below it,
        // because the next line uses both without a check.
        var ghost = key.Get<AttacherHologram>();
        (ghost._replaceObject, ghost._oldObject) = (true, keyhole.GetInChildren<SphereCollider>()!.SceneObject);

        // Names of up to eight letters keep the full size of 0.085. Longer ones shrink so that
        // size times letters stays at 0.75: twelve letters get 0.0625. An empty name divides by
        // zero in floating point, which gives infinity, and the minimum is still 0.085.
        var label = WorldLabel.Create(name, MathF.Min(0.085f, 0.75f / name.Length), Palette.Ink, hole);
        label.Alignment = Anchor.Centre;
        label.Transform.LocalPosition = new(0f, 0.46f, DoorFace - 0.009f);

        // The point is 0.6 m before the doors and 1.02 m from the wall. That is inside the
        // doorstep's sphere, whose radius is 1.1 m, but well outside the way through, whose radius
        // is 0.28 m, so whoever arrives doesn't stand in the area that leads back.
        var arrival = hole.Point("Arrival", new(0f, 0.02f, -Depth - 0.6f), Quaternion.Euler(0, 180, 0));
        arrival.SceneObject.Add(new SpawnPoint { SpawnFromScene = to });
        AddSweeper(hole, arrival);
        // The way through is centred at the wall and ends 14 cm behind the doors, so it can't be
        // reached from in front of them. The right leaf is given twice, as a door and as the one
        // with the lock, because the lock was made its child above.
        var way = new TransitionHole
        {
            _transitToScene = to,
            _transitionArea = Sphere(hole, "Way through", new(0f, 0.05f, 0f), diameter: 0.56f),
            _openDoorArea = Sphere(hole, "Doorstep", new(0f, 0f, -Depth), diameter: 2.2f),
            _attacher = keyhole,
            _leftDoor = left,
            _rightDoor = right,
            _doorWithLock = right,
            _doorVFX = Curtain(hole, colour),
            locationName = label,
            _lockedFront = LockedFront(hole, slot),
        };
        return hole.With(way);
    }

    /// <summary>For a way in a corner: cats that arrive look that many degrees to their right, into the room.</summary>
    public static Prop Facing(this Prop hole, float degrees)
    {
        // This replaces the heading and doesn't add to it: 45 gives a yaw of 225 however often it
        // is called, and 0 brings back the straight one.
        hole.SceneObject.GetInChildren<SpawnPoint>()!.Transform.LocalRotation = Quaternion.Euler(0, 180 + degrees, 0);
        return hole;
    }

    /// <summary>
    /// Gives the object that holds the attacher, not the lock's transform that slides away with the
    /// door.
    /// </summary>
    public static Prop LockOf(Prop hole) => hole.Get<TransitionHole>()._attacher.SceneObject;

    /// <summary>A hair before the doors, which are scenery and can't be aimed at.</summary>
    private static SceneObject LockedFront(Prop hole, AttacherInteractable slot)
    {
        // The box spans z = -0.449 to -0.445, a millimetre clear of the leaves, and the name hangs
        // in front of it at -0.453. Thicker, or further back, it would cut into the doors.
        var front = hole.Point("Locked front", new(0f, LeafHeight / 2, DoorFace - 0.003f)).SceneObject;
        front.Layer = GameLayers.Dynamic;
        front.Add(new BoxCollider { Size = new(2 * LeafWidth, LeafHeight, 0.004f) });
        front.Add(
            new ExcuseNote
            {
                // Clear of the name on the doors.
                _point = hole.Point("Door's foot", new(0f, 0.13f, DoorFace)),
                _text = "Locked! A key of its colour opens it.\nYour tasks will lead you to one.",
                _lock = slot,
            }
        );
        return front;
    }

    /// <summary>
    /// The landing is the same transform that arriving cats use, so Facing, which turns that
    /// transform, has an effect here too.
    /// </summary>
    private static void AddSweeper(Prop hole, Transform landing)
    {
        // The trigger reaches from the back panel at z = -0.05 to z = -0.37, 5 cm short of the
        // doors, so that what merely touches them from outside isn't in it. At 0.52 m it is wider
        // than the opening and laps 3 cm into each wall, which leaves no gap along the sides.
        var inside = hole.Point("Inside", new(0f, Eaves / 2, -Depth / 2), Quaternion.Identity).SceneObject;
        inside.Add(new BoxCollider { Size = new(Width - 2 * LeafWidth, Eaves, Depth - 2 * Back), IsTrigger = true });
        inside.Add(new PorchSweeper { _landing = landing });
    }

    private static Model Porch(Colour colour)
    {
        // The extra 2 cm in Side put the wall's edge behind the leaf, so that no slit shows beside
        // the closed doors.
        const float Side = Width / 2 - LeafWidth + 0.02f,
            Middle = -Depth / 2,
            Sunk = 0.015f,
            Rise = 0.24f;

        var boards = Patterns.Boards(Palette.Linen);
        // The pitch follows from the gable: atan2(0.24, 0.51) is about 25 degrees, and the slope
        // is about 0.56 m long, so a board of 0.64 m juts out over the eaves. It is made for the
        // right side, and Paired adds the left.
        var slope = Shapes.Box(0.64f, 0.035f, Depth + 0.1f).Turned(z: -MathF.Atan2(Rise, Width / 2) * Scalar.RadToDeg);
        // Only the walls, the lintel and the back are Solid. The rest is just to be looked at, so
        // the cat can walk into an opening 0.46 m wide and 0.58 m high.
        return new Model()
            // Sunk, or the rounded lower edge would be a dark line on the floor.
            .Solid(Shapes.Box(Side, Eaves + Sunk, Depth).At((Width - Side) / 2, -Sunk, Middle), boards)
            .Solid(Shapes.Box(Side, Eaves + Sunk, Depth).At((Side - Width) / 2, -Sunk, Middle), boards)
            .Solid(Shapes.Box(Width, 0.1f, Depth).At(y: Eaves - 0.1f, z: Middle), Palette.Linen)
            .Solid(Shapes.Block(Width - 0.1f, Eaves - 0.05f, Back).At(z: -Back / 2), Palette.Navy.Glowing())
            .Add(Passage(colour))
            .Add(
                Shapes.Block(0.01f, Eaves - 0.1f, Depth - 0.02f).At(Width / 2 - Side, z: Middle).Paired(),
                Materials.Glowing,
                Dusk
            )
            .Add(
                Shapes
                    .Block(Width - 0.1f, 0.004f, Depth - 0.02f)
                    .Row(2, y: Eaves - 0.11f)
                    .At(y: (Eaves - 0.11f) / 2 + 0.001f, z: Middle),
                Materials.Glowing,
                Dusk
            )
            .Add(
                Shapes.Extrusion([(-Width / 2, 0f), (Width / 2, 0f), (0f, Rise)], Depth).At(y: Eaves, z: Middle),
                Palette.Cream
            )
            .Add(
                slope.At(0.28f, Eaves + Rise / 2 - 0.015f, Middle - 0.05f).Paired(),
                Patterns.Shingles(colour.Darker()) with
                {
                    Repeat = 0.45f,
                }
            )
            .Add(
                Shapes.Rod(
                    new(0f, Eaves + Rise + 0.02f, -0.03f),
                    new(0f, Eaves + Rise + 0.02f, -Depth - 0.09f),
                    0.028f
                ),
                colour.Darker()
            )
            .Add(Shapes.Box(Width + 0.02f, 0.035f, 0.045f).At(y: LeafHeight, z: -Depth - 0.015f), Palette.Walnut)
            .Add(Shapes.Blob(0.085f, 0.065f, 0.02f).At(y: Eaves + 0.06f, z: -Depth), colour)
            .Add(Shapes.Blob(0.03f, 0.04f, 0.02f).At(0.021f, Eaves + 0.125f, -Depth).Paired(), colour)
            .Add(Shapes.Blob(0.03f, 0.038f, 0.02f).At(0.058f, Eaves + 0.098f, -Depth).Paired(), colour)
            .Add(Mat(colour), new Vector3(0f, 0f, -Depth - 0.19f));

        // Shades by depth: navy at the doors, Twilight at the back panel, and half of each at z =
        // -0.235. It ends in the very colour of the card behind the arches, so the inner walls run
        // into it without an edge.
        Colour Dusk(Vector3 at) => Colour.Lerp(Palette.Navy, Twilight(colour), Scalar.InverseLerp(-Depth, -Back, at.Z));
    }

    /// <summary>Where the walls inside end.</summary>
    private static Colour Twilight(Colour colour) => Colour.Lerp(Palette.Navy, colour, 0.14f);

    /// <summary>
    /// A vault that leads on towards a light. Whoever opens the doors stands so close that he sees nothing else.
    /// </summary>
    private static Model Passage(Colour colour)
    {
        const int Arches = 7;
        // Each arch lies a millimetre before the last, as surfaces at one depth would flicker. Paw
        // is one layer beyond the seventh arch, so it must stay tied to the number of arches.
        const float Layer = 0.001f,
            Ceiling = Eaves - 0.1f,
            Paw = -Back - Layer * (Arches + 2);
        var dark = Twilight(colour).Glowing();
        var passage = new Model().Add(Shapes.Card(0.5f, Ceiling).At(y: Ceiling / 2, z: -Back - Layer), dark);
        for (var i = 1; i <= Arches; i++)
        {
            // Runs from 1/7 to 1. The square root makes the steps between arches smaller towards
            // the middle, as distance would: the half width goes from about 0.198 m at the first
            // to 0.08 m at the last. Squared, the same share keeps the outer arches dim and saves
            // the light for the innermost.
            var share = (float)i / Arches;
            var inset = 0.19f * MathF.Sqrt(share) - 0.04f;
            var half = 0.23f - inset;
            passage.Add(
                Shapes
                    .Extrusion(
                        [
                            (-half, 0),
                            (half, 0),
                            .. Contours.Arc(half, 0, 180, steps: 16, y: Ceiling - 1.15f * inset - half),
                        ],
                        Layer
                    )
                    .Without(Vector3.Forward)
                    .At(z: -Back - Layer * (i + 1)),
                Colour.Lerp(Twilight(colour), colour.Lighter(0.55f), share * share).Glowing()
            );
        }
        // The paw reaches 6.8 cm to either side and has to stay within the innermost arch, which
        // is 8 cm to a side, or it would be lost against the darker ones.
        return passage
            .Add(Shapes.Disc(0.04f).Facing().Scaled(1, 0.85f, 1).At(y: 0.2f, z: Paw), dark)
            .Add(Shapes.Disc(0.016f).Facing().At(0.0195f, 0.263f, Paw).Paired(), dark)
            .Add(Shapes.Disc(0.0148f).Facing().At(0.053f, 0.238f, Paw).Paired(), dark);
    }

    /// <summary>Woven, with a border and a paw.</summary>
    private static Model Mat(Colour colour) =>
        new Model()
            .Add(
                Shapes.Slab(Contours.RoundedRectangle(0.58f, 0.32f, 0.05f), 0.008f),
                Patterns.Weave(colour.Darker(0.15f))
            )
            .Add(
                Shapes.Slab(Contours.RoundedRectangle(0.5f, 0.24f, 0.03f), 0.011f),
                Patterns.Weave(colour.Lighter(0.35f))
            )
            .Add(Shapes.Disc(0.042f, sides: 14).Scaled(1f, 1f, 0.8f).At(y: 0.013f, z: -0.03f), colour.Darker(0.15f))
            .Add(Shapes.Disc(0.017f, sides: 10).At(0.02f, 0.013f, 0.034f).Paired(), colour.Darker(0.15f))
            .Add(Shapes.Disc(0.016f, sides: 10).At(0.053f, 0.013f, 0.014f).Paired(), colour.Darker(0.15f));

    /// <param name="side">-1 on the left, 1 on the right.</param>
    private static Model Leaf(Colour colour, float side) =>
        new Model()
            .Add(
                Shapes.Box(LeafWidth / 3, LeafHeight, LeafDepth, 0.005f).Row(3, x: LeafWidth / 3),
                at => Weathered(colour, at)
            )
            .Add(
                Shapes
                    .Card(0.005f, LeafHeight)
                    .Row(2, x: LeafWidth / 3)
                    .At(0, LeafHeight / 2, -LeafDepth / 2 - 0.0006f),
                colour.Darker(0.3f)
            )
            .Add(
                Shapes.Block(LeafWidth, 0.05f, 0.012f).Row(2, y: 0.23f).At(y: 0.165f, z: -LeafDepth / 2),
                colour.Darker(0.12f)
            )
            .Add(
                Shapes
                    .Dome(0.0055f, sides: 8)
                    .Facing()
                    .Row(3, x: LeafWidth / 3)
                    .Row(2, y: 0.23f)
                    .At(y: 0.19f, z: -LeafDepth / 2 - 0.006f),
                Palette.Brass
            )
            .Add(
                Shapes.Block(LeafWidth - 0.02f, 0.13f, 0.014f).At(-side * 0.01f, 0.39f, -LeafDepth / 2),
                Palette.China
            );

    /// <summary>Each plank has taken the paint in its own way, and is scuffed at its foot.</summary>
    private static Colour Weathered(Colour paint, Vector3 at)
    {
        // The three planks are numbered -1, 0 and 1 from the middle: x = 0.05 gives floor(0.6 +
        // 0.5) = 1. The lowest bit is set for -1 and 1 alike, so both outer planks are paler than
        // the middle one.
        var plank = (int)MathF.Floor(at.X / (LeafWidth / 3) + 0.5f);
        // Strongest at the floor with 0.3, 0.15 at a height of 6 cm, and nothing at 12 cm.
        var scuffed = Scalar.InverseLerp(0.12f, 0, at.Y) * 0.3f;
        return Colour.Lerp(paint.Lighter(0.08f + 0.06f * (plank & 1)), Palette.Linen.Darker(0.3f), scuffed);
    }

    private static DistanceCheckArea Sphere(Prop hole, string name, Vector3 at, float diameter)
    {
        // The diameter is handed over as the scale of the point, so nothing that should keep its
        // own size may be put under it.
        var place = hole.Point(name, at);
        place.LocalScale = new(diameter);
        return place.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
    }

    /// <summary>
    /// Hangs 12 cm behind the doors. The mist's system is the one returned, and the stars are a
    /// child of its object. Neither plays on its own when enabled.
    /// </summary>
    private static ParticleSystem Curtain(Prop hole, Colour colour)
    {
        var place = hole.Point("Curtain", new(0f, 0.29f, -Depth + 0.12f));
        place.SceneObject.Add(new ParticleRenderer(ParticleLook.Glow, BlendMode.Additive));

        var stars = new SceneObject("Stars", place.SceneObject);
        stars.Add(new ParticleRenderer(ParticleLook.Star));
        stars.Add(Drift(Palette.Lemon, new(0.3f, 0.38f, 0.04f), size: 0.045f, rate: 22f));

        // Many thin wisps, that are gone before they reach the door's frame.
        var mist = colour.Lighter(0.2f) with
        {
            A = 0.055f,
        };
        return place.SceneObject.Add(Drift(mist, new(0.2f, 0.26f, 0.02f), size: 0.34f, rate: 34f));
    }

    /// <summary>
    /// Particles live 1.55 seconds on average, so a rate of 34 keeps about 53 in the air, which is
    /// how a mist with an alpha of 0.055 adds up to something visible. The size starts and ends at
    /// zero, so none pops in or out.
    /// </summary>
    private static ParticleSystem Drift(Colour colour, Vector3 room, float size, float rate) =>
        new()
        {
            PlaysOnEnable = false,
            RateOverTime = rate,
            Shape = EmitterShape.Box(room),
            StartColour = colour,
            StartLifetime = new(1.2f, 1.9f),
            StartSpeed = 0.03f,
            StartSize = new(size * 0.6f, size),
            SizeOverLife = Curve.Smooth((0f, 0f), (0.35f, 1f), (0.7f, 0.95f), (1f, 0f)),
        };
}
