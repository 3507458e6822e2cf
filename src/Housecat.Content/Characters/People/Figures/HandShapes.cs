/*
 * Models a hand on a skeleton from two kinds of piece: one mass of flesh grown round bars for the
 * palm and the ball of the thumb, and rigid finger pieces that overlap at their joints. The
 * constructor scales the table of measures to the height between wrist and knuckles and lays out
 * the bars; AddTo then meshes them and gives the pieces to the model. The bars serve twice, since
 * the flesh's bone weights are worked out from the distances to them. Colours depend on where a
 * point lies, and are mixed in one method for flesh and fingers alike.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.People.Figures;

/// <summary>
/// The right hand, as good from a paw's length as a face. Its palm is turned in, and its fingers curl about Z. The
/// measures are metres of a hand whose palm is <see cref="Standard"/> long.
/// </summary>
internal sealed class HandShapes
{
    private const float Standard = 0.078f;
    private const float ThumbRadius = 0.0135f;

    /// <summary>
    /// From the index finger on: how far its knuckle is to the thumb's side, and how much lower than the rest; then its
    /// radius, its length from the middle joint, and how far it leans out for each metre.
    /// </summary>
    private static readonly (float Across, float Drop, float Radius, float Length, float Splay)[] Fingers =
    [
        (0.0335f, 0, 0.0115f, 0.034f, 0.13f),
        (0.011f, 0.003f, 0.0119f, 0.04f, 0.02f),
        (-0.0115f, 0.001f, 0.0114f, 0.036f, -0.06f),
        (-0.0325f, -0.004f, 0.0102f, 0.026f, -0.19f),
    ];

    private readonly Skeleton _bones;
    private readonly Vector3 _wrist;
    /// <summary>
    /// Metres on the skeleton for each metre of the measures: a palm of 0.0858 gives 1.1.
    /// </summary>
    private readonly float _size;
    private readonly float _thickness;
    private readonly Colour _skin;
    private readonly int _sides;
    private readonly Bar[] _palm;
    private readonly Bar _ball;

    /// <param name="girth">Multiplies the thickness of the fingers.</param>
    /// <param name="sides">Of each finger; the palm is as fine.</param>
    public HandShapes(Skeleton bones, Colour skin, float girth, int sides)
    {
        (_bones, _skin, _sides, _wrist) = (bones, skin, sides, bones[RightHand]);
        // Height alone is compared, so the skeleton must hold its fingers below its wrist. This
        // and the wrist have to be set before any bar is made, because Place and PalmBar read
        // them.
        _size = (_wrist.Y - bones[RightFingers].Y) / Standard;
        _thickness = girth * _size;
        _palm =
        [
            .. new[] { -1, 1 }.Select(side =>
                PalmBar((0, -0.012f, 0.01f * side), (0, 0.02f, 0.007f * side), 0.022f, 0.016f)
            ),
            // The ball of the little finger.
            PalmBar((-0.006f, 0.022f, -0.017f), (-0.005f, 0.052f, -0.027f), 0.014f, 0.012f),
            .. Fingers.Select(finger =>
                PalmBar(
                    (0.001f, 0.018f, finger.Across * 0.45f),
                    (0, Standard + finger.Drop - 0.006f, finger.Across),
                    0.0128f,
                    finger.Radius * girth
                )
            ),
        ];
        // It ends as thick as the thumb's last piece begins, so the two meet without a step.
        _ball = new Bar(bones[RightThumb], bones[RightThumbtip], 0.0165f * _size, ThumbRadius * _thickness);
    }

    public void AddTo(SkinnedModel model)
    {
        // The first argument follows the fingers' sides: 10 give 430, but 3 would give -60, so it
        // takes at least 4 to keep it above zero.
        var flesh = Shapes.Grown(70 * _sides - 270, 0.006f * _size, 0.007f * _size, _palm, [_ball]);
        model
            .AddBoth(Half(flesh, isInside: true), PalmColour, FollowingThumb, Fabric.Palm)
            .AddBoth(Half(flesh, isInside: false), PalmColour, FollowingThumb, Fabric.Skin);

        foreach (var (across, drop, radius, length, splay) in Fingers)
        {
            var knuckle = Place(0, Standard + drop, across);
            // The joint is moved from its bone along Z alone. Fingers curl about Z, so the ball
            // there stays in place while the bone turns. The index finger's lies 0.0335 + 0.13 *
            // 0.038 = 0.0384 across.
            var joint = _bones[RightFingertips] + new Vector3(0, 0, across + splay * 0.038f) * _size;
            var tip = joint + new Vector3(-0.002f, -length, splay * length * 0.6f) * _size;
            var thickness = radius * _thickness;
            // It ends at 0.93 of the finger's thickness and the next piece begins at 0.97, so the
            // next one's ball covers this end.
            Add(new(knuckle, joint, Vector3.Right, 1.04f * thickness, 0.93f * thickness), RightFingers);
            Add(
                new(joint, tip, Vector3.Right, 0.97f * thickness, 0.86f * thickness)
                {
                    IsLast = true,
                    Hook = 0.0065f * _size,
                },
                RightFingertips
            );
        }

        var thumbnail = new Vector3(0.55f, 0.15f, 0.8f).Normalized;
        Add(
            new(
                _bones[RightThumbtip],
                Place(-0.024f, 0.095f, 0.06f),
                thumbnail,
                ThumbRadius * _thickness,
                0.0118f * _thickness
            )
            {
                IsLast = true,
                Hook = 0.003f * _size,
            },
            RightThumbtip
        );

        void Add(Phalanx piece, string bone) =>
            model.AddBoth(
                piece.Skin(_sides),
                point => ColourAt(piece.BlushAt(point), piece.IsLast ? 0 : CleftAt(point)),
                model.Rigid(bone),
                Fabric.Finger
            );
    }

    private Vector3 Place(float x, float down, float across) => _wrist + new Vector3(x, -down, across) * _size;

    /// <summary>
    /// Radii grow with the hand but not with the girth, which a caller multiplies in where it
    /// should count.
    /// </summary>
    private Bar PalmBar(
        (float X, float Down, float Across) from,
        (float X, float Down, float Across) to,
        float radius,
        float endRadius
    ) => new(Place(from.X, from.Down, from.Across), Place(to.X, to.Down, to.Across), radius * _size, endRadius * _size);

    private Colour ColourAt(float blush, float cleft) =>
        Colour.Lerp(
            Colour.Lerp(_skin, Palette.Coral, 0.38f * blush),
            Colour.Lerp(_skin, Palette.Terracotta, 0.45f).Darker(0.1f),
            cleft
        );

    private Colour PalmColour(Vector3 point)
    {
        var outwards = Scalar.InverseLerp(-0.004f, 0.01f, (point.X - _wrist.X) / _size);
        var fromKnuckles = Fingers.Min(finger =>
            Vector3.Distance(point, Place(0.01f, Standard + finger.Drop, finger.Across))
        );
        var knuckle = Scalar.SmoothStep(1, 0, fromKnuckles / (0.02f * _size));
        // The back reddens towards the knuckles, and the inside has an even 0.4. Midway between
        // them, at 0.003 from the wrist's X, a point far from the knuckles gets 0.4 * 0.5 = 0.2.
        return ColourAt(MathF.Max(outwards * knuckle, 0.4f * (1 - outwards)), CleftAt(point));
    }

    /// <summary>How deep a point lies between two fingers, 0 to 1.</summary>
    private float CleftAt(Vector3 point)
    {
        // Down is 0 at the knuckles and grows towards the fingertips. Both are in the measures'
        // metres, so the limits below suit a hand of any size.
        var (down, across) = ((_wrist.Y - point.Y) / _size - Standard, (point.Z - _wrist.Z) / _size);
        var fromMiddle = Fingers
            .Zip(Fingers.Skip(1), (one, next) => MathF.Abs(across - (one.Across + next.Across) / 2))
            .Min();
        return 0.8f
            * Scalar.InverseLerp(0.008f, 0.001f, fromMiddle)
            * Scalar.InverseLerp(-0.012f, 0.006f, down)
            * Scalar.InverseLerp(0.024f, 0.01f, down);
    }

    private BoneWeight FollowingThumb(Vector3 point)
    {
        // Positive where the thumb's ball is nearer than any bar of the palm. A point as near to
        // both gets 8/14 of the thumb's pull, lessened again towards the ball's root, so the flesh
        // stretches there and doesn't tear.
        var nearer = _palm.Min(bar => bar.DistanceTo(point)) - _ball.DistanceTo(point);
        var line = _ball.To - _ball.From;
        return BoneWeight.Between(
            _bones.IndexOf(RightHand),
            _bones.IndexOf(RightThumb),
            Scalar.InverseLerp(-0.008f * _size, 0.006f * _size, nearer)
                * Scalar.InverseLerp(0, 0.6f, Vector3.Dot(point - _ball.From, line) / line.LengthSquared())
        );
    }

    /// <summary>The inside of the palm, or its back. Its texture is measured in palms from the wrist.</summary>
    private Shape Half(Shape palm, bool isInside)
    {
        var (builder, places) = (new ShapeBuilder(), new Dictionary<int, int>());
        foreach (var corners in palm.Indices.Chunk(3))
        {
            // The palm faces -X, so a triangle whose normals average below -0.1 there is inside.
            // The same test decides both halves, which puts each triangle in exactly one.
            if (corners.Sum(corner => palm.Vertices[corner].Normal.X) < -0.3f == isInside)
                builder.Triangle(PlaceOf(corners[0]), PlaceOf(corners[1]), PlaceOf(corners[2]));
        }
        return builder.ToShape();

        int PlaceOf(int corner)
        {
            if (places.TryGetValue(corner, out var place))
                return place;
            var (position, normal) = (palm.Vertices[corner].Position, palm.Vertices[corner].Normal);
            // The line of the knuckles comes to 1 along the texture, and the thumb's side is
            // positive across it.
            var fromWrist = (position - _wrist) / (Standard * _size);
            return places[corner] = builder.Add(position, normal, new Vector2(fromWrist.Z, -fromWrist.Y));
        }
    }
}
