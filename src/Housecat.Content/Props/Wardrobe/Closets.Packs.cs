/*
 * Builds what changes when the closet swaps its shelves for the packs, along with the pack display
 * itself. Dressing calls AddShelvesAndBox first and hands its Animator to AddBulbs, then calls
 * AddPacks and AddRope. The works and the rope both get their Animator from Changing, so they
 * share state names and duration. AddPacks needs the finished stock, because a pack refers to the
 * Stuff components already made for its hat and glasses and adds only a dressed dummy to look at.
 * The dummies, the tag faces and the sign start at zero scale.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Wardrobe;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

// The packs, and the machinery that brings their box out.
public static partial class Closets
{
    /// <summary>Seconds.</summary>
    private const float ChangeTime = 0.45f;

    /// <summary>Metres.</summary>
    private const float BoxHeight = 0.2f;

    private static PackCategory AddPacks(Prop housing, Dictionary<StuffObject, Stuff> stock)
    {
        var category = Prop.Named("Pack display").Under(housing);
        // Half way up the front of the open box: 0.22 + 0.2 / 2 = 0.32 m.
        var level = Plinth + BoxHeight / 2;
        var (left, leftFace) = AddTag(category, "Previous pack", new(-0.28f, level, Front), width: 0.11f);
        var (right, rightFace) = AddTag(category, "Next pack", new(0.28f, level, Front), width: 0.11f);
        var (equip, equipFace) = AddTag(category, "Equip pack", new(0, level, Front), width: 0.3f);
        ExplainMuseum(equip);
        leftFace.Part("Arrow", Arrow(-1));
        rightFace.Part("Arrow", Arrow(1));

        // On the back wall, or the lintel would cut across it for a cat that looks up.
        var sign = category.Writing("", 0.085f, Palette.Ink, new(0, Height - 0.165f, -Front - 0.05f));
        ((Prop)sign.SceneObject).Part(
            "Board",
            new Model()
                .Add(Box(0.96f, 0.15f, 0.012f, 0.005f).Centred().At(z: 0.012f), Palette.Berry)
                .Add(Box(0.93f, 0.12f, 0.008f, 0.003f).Centred().At(z: 0.006f), Palette.China)
                .Floating()
        );
        // The board hangs under the text, so this one scale hides both.
        sign.Transform.LocalScale = Vector3.Zero;
        // The Stand point lies at 0.22 + 0.2 = 0.42 m, the top of the box, so it must follow any
        // change to BoxHeight.
        return category.SceneObject.Add(
            new PackCategory
            {
                _packs =
                [
                    .. Outfits.Packs.Select(pack =>
                        AddPack(category, pack.Name, pack.Coat, stock[pack.Hat], stock[pack.Glasses])
                    ),
                ],
                _toLeftButton = left,
                _toRightButton = right,
                _buyButton = equip,
                _buttonFaces = [leftFace.Transform, rightFace.Transform, equipFace.Transform],
                _buyButtonText = equipFace.Writing("", 0.05f, Palette.Ink, new(0, 0, -TagDepth - 0.002f)),
                _signText = sign,
                _placePoint = category.Point("Stand", new(0, Plinth + BoxHeight, -0.02f)),
            }
        );

        // The triangle's tip is at x = 0.026. A way of 1 leaves it pointing right, and -1 mirrors
        // it to x = -0.026.
        static Model Arrow(float way) =>
            new Model()
                .Add(
                    Extrusion([(-0.018f, -0.026f), (0.026f, 0), (-0.018f, 0.026f)], 0.004f)
                        .Scaled(way, 1, 1)
                        .At(z: -TagDepth),
                    Palette.Berry
                )
                .Floating();
    }

    /// <summary>
    /// The hat and glasses are modelled afresh for the dummy, while the Stuff list keeps the
    /// components passed in, so the pack and the stock speak of the same items.
    /// </summary>
    private static StuffPack AddPack(Prop category, string name, Colour coat, Stuff hat, Stuff glasses)
    {
        var head = Vector3.Up * ClosetModels.DummyHead;
        // The dummy looks out of the closet, towards -z, but Bridge is measured on a head that
        // faces +z, so its 0.09 becomes -0.09. Crown has no z and is used as it is.
        var dressed = ClosetModels
            .Dummy(coat)
            .Add(Outfits.Of(hat.Stuffobject).Look(), head + Outfits.Crown)
            .Add(Outfits.Of(glasses.Stuffobject).Look(), head + Outfits.Bridge with { Z = -Outfits.Bridge.Z });
        var pack = Prop.Named(name).Under(category);
        pack.Transform.LocalScale = Vector3.Zero;
        return pack.SceneObject.Add(
            new StuffPack
            {
                DisplayName = name,
                Stuff = [hat, glasses],
                _visuals = [pack.Part("Look", new Model().Add(dressed, scale: 1.7f)).Transform],
            }
        );
    }

    /// <summary>The shelves fold back into the wall as the box swells.</summary>
    private static Animator AddShelvesAndBox(Prop housing)
    {
        // The origin lies on the inner face of the back wall, at z = 0.2 - 0.03 = 0.17. Squashing
        // the shelves along z therefore draws them towards the wall.
        var works = Prop.Named("Works").Under(housing, new(0, Plinth, -Front - 0.03f));
        var shelves = new Model().Floating();
        foreach (var height in ShelfHeights)
            shelves.Add(
                Box(Width - 0.14f, Apron, Depth - 0.03f).At(0, height - Plinth - Apron, Front + 0.015f),
                Palette.Honey
            );
        works.Part("Shelves", shelves);
        // The lid ends at 0.201 m, a millimetre above the box, so their tops don't coincide.
        works.Part(
            "Box",
            new Model()
                .Add(Box(0.8f, BoxHeight, Depth - 0.04f), Palette.Mustard)
                .Add(Box(0.83f, 0.045f, Depth - 0.02f).At(y: BoxHeight - 0.044f), Palette.Orange)
                .Floating(),
            Vector3.Forward * (Front + 0.02f)
        );
        // In the box pose the shelves are a thousandth of their depth and 0.01 m further back, at
        // z = 0.18, which is inside the 0.03 m wall. Influence is 1 in both poses; only the box
        // pose sets Weight.
        return Changing(
            works,
            closet: Pose.Rest.Scale("Box", 0.001f).Parameter(WardrobeLightUpdater.Influence, 1),
            box: Pose.Rest.Scale("Shelves", 1, 1, 0.001f)
                .Move("Shelves", z: 0.01f)
                .Parameter(WardrobeLightUpdater.Influence, 1)
                .Parameter(WardrobeLightUpdater.Weight, 1)
        );
    }

    /// <summary>Lit by a <see cref="WardrobeLightUpdater"/>.</summary>
    internal static Material StageBulbs() => new(Shader.Load(typeof(Closets), "StageBulbs.glsl"));

    /// <summary>Like a stage's: they come on with the closet, and change colour for the packs.</summary>
    private static void AddBulbs(Prop housing, Animator works)
    {
        // The bulbs' finish and the updater must hold this same material, or the updater would
        // alter one that no bulb wears.
        var light = StageBulbs();
        housing
            .Part(
                "Bulbs",
                new Model().Add(Sphere(0.022f).Row(12, x: 0.15f), new Finish(light, Palette.Lemon)).Floating(),
                new(0, Height - 0.015f, Front - 0.03f)
            )
            .Shadowless();
        housing.With(new WardrobeLightUpdater { animator = works, material = light });
    }

    private static Animator AddRope(Prop housing)
    {
        const float Length = 0.5f;

        // The origin is the rope's upper end, so stretching the cord lengthens it downwards only.
        // At 1.7 times it ends at -0.85 m, and the tassel, moved by -0.35 from -0.5, arrives there
        // too.
        var rope = Prop.Named("Rope").Under(housing, new(Width / 2 - 0.035f, Height - 0.05f, Front - 0.025f));
        rope.Part("Cord", new Model().Add(Cylinder(0.008f, Length).At(y: -Length), Palette.Brass).Floating());
        rope.Part("Tassel", ControlLooks.Pull(Palette.Berry).Floating(), Vector3.Down * Length);
        return Changing(
            rope,
            closet: Pose.Rest,
            box: Pose.Rest.Scale("Cord", 1, 1.7f, 1).Move("Tassel", y: -0.7f * Length)
        );
    }

    private static Animator Changing(Prop thing, Pose closet, Pose box)
    {
        // The way back is this clip reversed, so a change to the poses, the time or the easing
        // holds for both directions. The clips are named by Closet's own constants, and the states
        // must keep those names.
        var toBox = new ClipBuilder(Closet.ToBoxState).Key(0, closet).Then(ChangeTime, box, Ease.InOutSine).Once();
        var graph = new AnimatorGraph();
        var layer = graph.Layer("Base");
        layer.State(ClipBuilder.Still("Closet", closet));
        layer.State(toBox);
        layer.State(toBox.Reversed(Closet.ToClosetState));
        return thing.SceneObject.Add(new Animator { Graph = graph });
    }
}
