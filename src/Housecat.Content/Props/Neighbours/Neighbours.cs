/*
 * Assembles a door with a cat living behind it, and a letter to trade there. HarbecksDoor stands
 * on the frame from Doorway, hangs two Shutter plates over its openings, seats the cat behind
 * them, and hands the moving pieces, their end points and the zone types to one HarbeckDoor.
 * Front, SlotBottom and SlotTop tie these together, because the openings in the frame and the
 * places of the plates are both worked out from them. The visitor's side is -Z, so a smaller z is
 * nearer to the visitor.
 */
using Housecat.Content.Characters.Cat.Figures;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Neighbours;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Harbeck, the thin cat next door.</summary>
public static class Neighbours
{
    /// <summary>How far the door stands out from its wall, which leaves room for him behind it.</summary>
    private const float Front = -0.24f;

    // Low enough for a cat on the tray to look him in the eye, and high enough for his ears.
    private const float SlotBottom = 0.285f;
    /// <summary>
    /// With SlotBottom this leaves a slot 0.265 high. Doorway cuts by both values and the latch
    /// plate is sized from them, so changing either moves frame and plate together.
    /// </summary>
    private const float SlotTop = 0.55f;

    /// <summary>
    /// For an outside wall. Bring a thing with a trade's tag to the tray under his hatch, and its reward comes out.
    /// </summary>
    public static Prop HarbecksDoor(params (Type Tag, Prop Reward)[] trades)
    {
        var door = Prop.Named("Harbeck's door").Looks(Doorway()).Fixed();
        // The lower edges of the two plates. The latch starts 0.01 below the slot and is 0.02
        // taller than it, so it laps both edges by 0.01; the hatch runs from 0.02 to 0.26 and laps
        // the crosspiece that begins at 0.25. A plate is 0.014 thick, so 0.012 in z keeps its back
        // just ahead of the planks.
        var (latch, hatch) = (
            new Vector3(0, SlotBottom - 0.01f, Front - 0.012f),
            new Vector3(0, 0.02f, Front - 0.012f)
        );
        // One place behind the hatch and one over the tray, shared by all the trades.
        var (inside, tray) = (
            door.Point("Inside", new(0, 0.06f, -0.1f)),
            door.Point("Tray", new(0, 0.06f, Front - 0.22f))
        );
        var harbeck = new CatBody(Friends.HarbeckAtHome, door.Holder("Harbeck", new(0, 0.027f, -0.03f)));
        // Half a turn brings him round to the -Z side, where the tray is.
        harbeck.Figure.Transform.LocalRotation = Quaternion.Euler(0, 180, 0);
        // The keys take 2.4 + 0.08 + 0.12 = 2.6 seconds of a loop of 3, so his eyes stay open for
        // the 0.4 that is left.
        var blinking = new ClipBuilder("Idle", CatFigure.Bones)
            .Over(CatMotions.Seated.ReachBoth(HumanBone.RightHand, 0.032f, 0.02f, 0.11f))
            .Key(0, Pose.Rest)
            .Hold(2.4f)
            .Then(0.08f, Pose.Rest.Shape(CatFigure.Blink))
            .Then(0.12f, Pose.Rest)
            .Loop(3);
        var bubble = Bubbles.Speech(door, new(-0.25f, SlotTop + 0.1f, Front - 0.05f)).Hidden();
        // The types of these two zones are given again below as EntranceAreaType and
        // MailBoxAreaType. Change them in both places, or the door will ask about a zone that it
        // does not have.
        door.Surroundings("Entrance", new(0, 0.2f, Front - 0.4f), 1.2f, AreaZoneType.HarbeckDoorArea);
        door.Surroundings("Mailbox", tray.LocalPosition + Vector3.Up * 0.05f, 0.45f, AreaZoneType.HarbeckMailBox);

        // On the tray, where a scene point can show a reward that was earned on an earlier visit.
        foreach (var (_, reward) in trades)
            reward.Under(door, tray.LocalPosition).Hidden().SceneObject.Get<Rigidbody>()?.IsKinematic = true;
        // The plates are built at their shut points and open 0.28 sideways, the latch to the right
        // and the hatch to the left. A plate is 0.29 wide, so its trailing edge stops at 0.28 -
        // 0.145 = 0.135, just past the opening's edge at 0.13. Without trades the list is empty
        // and the door is still built.
        return door.With(
            new HarbeckDoor
            {
                Trades =
                [
                    .. trades.Select(trade => new HarbeckDoor.TradeItems(
                        trade.Tag,
                        trade.Reward.Transform,
                        inside,
                        tray
                    )),
                ],
                EntranceAreaType = AreaZoneType.HarbeckDoorArea,
                MailBoxAreaType = AreaZoneType.HarbeckMailBox,
                MovableLatch = door.Part("Latch", Shutter(SlotTop - SlotBottom + 0.02f), latch).Transform,
                MovableLatchClosed = door.Point("Latch shut", latch),
                MovableLatchOpened = door.Point("Latch open", latch + Vector3.Right * 0.28f),
                MovableDoor = door.Part("Hatch", Shutter(0.24f), hatch).Transform,
                MovableDoorClosed = door.Point("Hatch shut", hatch),
                MovableDoorOpened = door.Point("Hatch open", hatch + Vector3.Left * 0.28f),
                MovableLatchDuration = 0.5f,
                MovableDoorDuration = 0.6f,
                _itemTarget = inside,
                _arm = door.Part("Arm", Arm()).Hidden().Transform,
                _harbeck = harbeck.Figure,
                _eyes = [harbeck.Bone(HumanBone.RightEye), harbeck.Bone(HumanBone.LeftEye)],

                // What delights a cat shuts its eyes.
                _harbeckRenderer = harbeck.Skins[0],
                _harbeckAnimator = harbeck.Figure.Animated(layer => layer.State(blinking)),
                _bubbleHint = bubble.Transform,
                _mailIcon = Picture(
                    bubble,
                    "Mail",
                    page =>
                        page.Box(12, 25, 76, 52, Palette.Cardboard, 5).Path("M14 28 L50 56 L86 28", Palette.Walnut, 4)
                ),
                _catnipIcon = Picture(
                    bubble,
                    "Catnip",
                    page =>
                        page.Leaf(50, 88, 75, Palette.Leaf)
                            .Leaf(50, 88, 55, Palette.SpringGreen, 45)
                            .Leaf(50, 88, 55, Palette.SpringGreen, -45)
                ),
            }
        );
    }

    /// <summary>What he waits for, with its <see cref="MailTag"/>.</summary>
    public static Prop Letter() =>
        Prop.Named("Letter")
            .Looks(
                // Plump, or it would slip through the floor, or sink into the paving.
                new Model()
                    .Solid(Box(0.18f, 0.014f, 0.12f, 0.005f), Palette.SkyBlue)
                    .Add(Slab([(-0.086f, 0.056f), (0, -0.015f), (0.086f, 0.056f)], 0.001f).At(y: 0.014f), Palette.Frost)
                    .Add(Cylinder(0.014f, 0.0025f).At(0, 0.014f, -0.01f), Palette.Tomato)
            )
            .Body(mass: 0.5f, InteractionObject.Book, SurfaceMaterial.Fabric)
            .Grabbable()
            .Mouthful()
            .Tagged<MailTag>();

    /// <summary>
    /// Its back is on the wall at z = 0 and its face at Front, with the frame and tray reaching
    /// further out.
    /// </summary>
    private static Model Doorway()
    {
        // Front is negative, so depths are written as -Front and centres as Front / 2. The side
        // posts, for instance, are 0.27 deep and centred on -0.135: they run from the wall to
        // -0.27 and stand 0.03 proud of the door.
        var look = new Model()
            .Solid(Block(1.06f, 2.1f, -Front).At(z: Front / 2))
            .Add(Box(0.08f, 2.1f, 0.03f - Front).At(0.49f, 0, Front / 2 - 0.015f).Paired(), Palette.Cream)
            .Add(Box(1.14f, 0.1f, 0.08f - Front).At(0, 2.05f, Front / 2 - 0.04f), Palette.Cream)
            .Add(Card(0.9f, 0.9f).At(0, 0.45f, -0.005f), Palette.Ink)
            .Add(Patch(0.9f, -Front).At(0, 0.003f, Front / 2), Palette.Ink)
            .Add(Block(0.32f, 2.05f, 0.02f).At(0.29f, 0, Front + 0.01f).Paired(), Palette.Plum)
            .Add(Sphere(0.035f).At(0.39f, 0.92f, Front - 0.035f), Palette.Brass)
            .Add(Box(0.42f, 0.012f, 0.36f, 0.005f).At(z: Front - 0.2f), Palette.Mustard);
        // The side planks leave a strip from -0.13 to 0.13. These two pieces fill it except below
        // 0.25, for the hatch, and between SlotBottom and SlotTop, for the latch.
        foreach (var (from, to) in ((float, float)[])[(0.25f, SlotBottom), (SlotTop, 2.05f)])
            look.Add(Block(0.26f, to - from, 0.02f).At(0, from, Front + 0.01f), Palette.Plum);
        // Flat enough for the shutters to pass over.
        foreach (var side in (float[])[-1, 1])
            look.Add(
                    Facades.Panel(0.33f, 0.95f, Palette.Plum.Lighter(0.1f)),
                    at: new(side * 0.19f, 1.45f, Front - 0.008f)
                )
                .Add(
                    Facades.Panel(0.22f, 0.7f, Palette.Plum.Lighter(0.1f)),
                    at: new(side * 0.305f, 0.47f, Front - 0.004f)
                );
        return look;
    }

    /// <summary>
    /// Stands on its lower edge at y = 0, so callers place it by that edge. The dark sheet is
    /// 0.0075 wider on each side than the plate laid over it, which shows as a thin groove whatever
    /// the height.
    /// </summary>
    private static Model Shutter(float height) =>
        new Model()
            .Add(Box(0.29f, height, 0.014f, 0.005f), Palette.Brass)
            .Add(Block(0.25f, height - 0.04f, 0.004f).At(0, 0.02f, -0.0075f), Palette.Brass.Darker(0.3f))
            .Add(Box(0.235f, height - 0.055f, 0.008f, 0.003f).At(0, 0.0275f, -0.0075f), Palette.Brass.Darker(0.06f))
            .Add(
                Dome(0.006f, sides: 8)
                    .Facing()
                    .AtCorners(0.134f, 0)
                    .Row(2, y: height - 0.022f)
                    .At(0, height / 2, -0.007f),
                Palette.Copper
            )
            .Add(Sphere(0.012f).At(0.11f, height / 2, -0.01f), Palette.Copper)
            .Glossy()
            .Floating();

    /// <summary>As thin as the rest of him, and longer than anybody thought.</summary>
    private static Model Arm()
    {
        // Distances along z, with the paw near 0 and the arm running back to the shoulder.
        const float Wrist = -0.05f,
            Shoulder = -0.5f,
            Stripe = 0.022f;
        var look = Friends.HarbeckAtHome;
        var (fur, stripes) = (Patterns.Plush(look.Fur), Patterns.Plush(look.Stripes));
        var arm = new Model()
            .Add(Leg(Shoulder, 0.01f), fur)
            .Add(Blob(0.066f, 0.044f, 0.08f, squareness: 0.2f).At(0, 0.03f, 0.012f), fur)
            .Add(Blob(0.021f, 0.026f, 0.034f).Row(4, x: 0.0165f).At(0, 0.022f, 0.044f), Patterns.Plush(look.White));
        // Starts at -0.072 and steps back by 0.062, which gives seven stripes; the last covers
        // -0.444 to -0.466, and the next would start at -0.506, beyond the shoulder. The extra
        // 0.0012 of radius keeps them outside the fur.
        for (var at = Wrist - Stripe; at > Shoulder; at -= 0.062f)
            arm.Add(Leg(at - Stripe, at, thicker: 0.0012f), stripes);
        return arm.Floating();

        // Thickest at the elbow, which hangs a little.
        static Shape Leg(float from, float to, float thicker = 0) =>
            Tube(
                [.. Enumerable.Range(0, 5).Select(i => Centre(Scalar.Lerp(to, from, i / 4f)))],
                along => Radius(Scalar.Lerp(to, from, along)) + thicker
            );

        // The line climbs from 0.034 at z = 0 to 0.084 near z = -0.31, then comes down to about
        // 0.064 at the shoulder. Fur and stripes both read it, so they bend alike.
        static Vector3 Centre(float z) => new(0, 0.034f + 0.05f * MathF.Sin(-z * 5), z);

        // Grows from 0.021 at the paw to 0.029 at z = -0.33 and keeps that thickness from there
        // back.
        static float Radius(float z) => 0.021f + 0.008f * Scalar.Clamp01(-z * 3);
    }

    /// <summary>
    /// Makes a separate part for each icon, so one can be shown without the other. The card lies
    /// 0.012 towards -Z, ahead of the bubble's face, or the bubble would cover it.
    /// </summary>
    private static SceneObject Picture(Prop bubble, string name, Action<Sketch> draw) =>
        bubble.Part(
            name,
            new Model().Add(Card(0.12f, 0.12f).At(z: -0.012f), Materials.CutOut(Sketch.Icon(name, draw))).Floating()
        );
}
