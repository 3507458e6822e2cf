/*
 * Sets up the volumes in which a prop heats or chills food, and the dial that shows how far the
 * cooking has got. Both kinds of area come from one box builder, and the hot one is also given a
 * dial, which hangs on the prop and not on the box, so that the box's scale can't stretch it. The
 * dial is layered discs, a skinned ring whose beads follow one bone each, and a flame animated
 * from a sheet drawn here in code. Bones and beads get their places from the same function, so
 * they stay matched.
 */
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Cookers;
using Housecat.Game.Props.Fridges;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Presence;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Kit;

/// <summary>The areas that cook and freeze. They do not turn with their prop, so each is square on the level.</summary>
public static class Heating
{
    private const int Segments = 12;
    private const float RingRadius = 0.032f;
    /// <summary>
    /// Must equal the number of leans in DrawFlames, as the sheet is cut into this many columns:
    /// 256 by 64 pixels give four square frames.
    /// </summary>
    private const int FlameFrames = 4;

    /// <summary>Adds a hot area, switched off, that stands on that point, with its cook bar.</summary>
    /// <param name="barAt">Where the bar stays. Without it, it hovers over the food.</param>
    public static HotArea AddHotArea(this Prop prop, Vector3 at, float width, float height, Vector3? barAt = null) =>
        prop.AddBox("Hot area", at, width, height)
            .Add(
                new HotArea
                {
                    _bagelUI = prop.AddCookBar(barAt ?? at + Vector3.Up * 0.2f),
                    dynamicBagelUIPosition = barAt is null,
                    bagelUIOffsetY = 0.085f,
                }
            );

    public static FreezeArea AddFreezeArea(this Prop prop, Vector3 at, float width, float height) =>
        prop.AddBox("Freeze area", at, width, height).Add(new FreezeArea { _isActiveOnStart = true });

    /// <summary>A ring of beads round a flame, which faces the cat. It starts hidden.</summary>
    public static BagelUI AddCookBar(this Prop prop, Vector3 at)
    {
        Prop bar = prop.Point("Cook bar", at).SceneObject;
        var face = bar.Part(
            "Dial",
            new Model()
                .Add(Disc(RingRadius * 1.38f, sides: 36).Facing().At(z: 0.004f), Palette.China.Glowing())
                .Add(Disc(RingRadius * 1.26f, sides: 36).Facing().At(z: 0.003f), Palette.Ink.Glowing())
                .Floating()
        );
        // The layers are stacked to be seen from -Z, the rim deepest at 0.004 and the beads at 0,
        // so half a turn brings their front round to the bar's +Z.
        face.Transform.LocalRotation = Quaternion.Euler(0, 180, 0);
        face.Shadowless();

        // The last bone never grows, so it has no bead.
        var bones = Enumerable.Range(0, Segments + 1).Select(i => face.Point("Segment", BeadPlace(i))).ToArray();
        var beads = new Model().Floating();
        foreach (var bone in bones[..Segments])
            beads.Add(Disc(RingRadius * 0.23f, sides: 14).Facing().At(bone.LocalPosition), Colour.White.Glowing());
        // Each vertex goes wholly to the nearest bead's bone. That holds while beads are smaller
        // than half the gap between neighbours: 0.23 of the ring's radius against about 0.26. The
        // search leaves out the last bone, which lies exactly on the first.
        var ring = face.Skin(
            "Ring",
            beads,
            bones,
            point => BoneWeight.Rigid(Enumerable.Range(0, Segments).MinBy(i => Vector3.Distance(point, BeadPlace(i))))
        );
        ring.CastsShadows = false;

        var flame = face.Part(
            "Flame",
            new Model().Add(Card(RingRadius * 1.3f, RingRadius * 1.3f), FlameSheet).Floating()
        );
        flame.With(new TextureSheetAnimation { _columns = FlameFrames });
        bar.With(new LookAtScript { IsStartResetDisabled = true }).SceneObject.SetActive(false);
        return bar.SceneObject.Add(
            new BagelUI
            {
                _cookBagelBones = bones,
                _skinnedMeshRenderer = ring,
                _flame = flame.Get<TextureSheetAnimation>(),
                rawColor = Palette.Lemon,
                cookedColor = Palette.SpringGreen,
                burnedColorA = Palette.Orange,
                burnedColorB = Palette.Tomato,
                cookedColorPercentage = 0.665f,
                burnedColorPercentage = 0.86f,
                _changeScaleSpeed = 1.2f,
            }
        );
    }

    /// <summary>
    /// The point is the middle of the box's bottom, so the box is centred half its height above it.
    /// Width serves for depth too, and the size is held in the scale, which anything put beneath
    /// the box would inherit.
    /// </summary>
    internal static SceneObject AddBox(this Prop prop, string name, Vector3 at, float width, float height)
    {
        var box = prop.Point(name, at + Vector3.Up * (height / 2));
        box.LocalScale = new(width, height, width);
        box.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Box });
        return box.SceneObject;
    }

    private static Material FlameSheet =>
        Materials.Get(
            nameof(FlameSheet),
            () =>
                new Material(BuiltInShaders.Unlit)
                {
                    Texture = Sketch.Paint(nameof(FlameSheet), 256, 64, DrawFlames),
                }.WithBlending(BlendMode.Alpha)
        );

    /// <summary>
    /// Steps of 30 degrees from the top towards +X: index 3 lies at +X, and index 12 is back at the
    /// top.
    /// </summary>
    private static Vector3 BeadPlace(int index) =>
        Quaternion.Euler(0, 0, -360f * index / Segments) * (Vector3.Up * RingRadius);

    /// <summary>
    /// Frames are 25 units wide, centred at 12.5, 37.5, 62.5 and 87.5. Y runs downwards, so a flame
    /// based at 23 has its tip at 2.
    /// </summary>
    private static void DrawFlames(Sketch page)
    {
        int[] leans = [-3, 0, 3, 1];
        foreach (var (frame, lean) in leans.Index())
        {
            // Invariant, because a culture with another minus sign would spoil the path when the
            // lean is negative.
            var tongue = FormattableString.Invariant($"M0 0 C-11 0 -9 -11 {lean} -21 C4 -13 13 0 0 0 Z");
            page.At(
                25 * frame + 12.5f,
                23,
                flame =>
                    flame.Path(tongue, Palette.Orange).At(0, -1, core => core.Path(tongue, Palette.Lemon), scale: 0.55f)
            );
        }
    }
}
