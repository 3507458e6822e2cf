/*
 * Assembles the goldfish as a jointed prop: a head, a middle and a tail that carry the physics,
 * and four lighter points for the jaw, the veil and the side fins. Make builds these bones first,
 * then binds the skin to them, then cuts the outline parts, and only then folds the fins. That
 * order matters, because binding records the pose in which the skin was modelled. Finally it hands
 * the links and bones to the components for food and swimming.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A live fish of three links under one skin, its nose along +Z.</summary>
internal static partial class Goldfish
{
    /// <summary>
    /// Split evenly, 0.2 for each of the three links; the swimming component is told the total.
    /// </summary>
    private const float Weight = 0.6f;

    // Where the links begin, in metres from the middle of its head.
    private const float Waist = -0.025f;
    /// <summary>
    /// Measured from the head like Waist, so the tail's joint, a child of the middle, is placed at
    /// the difference, -0.032.
    /// </summary>
    private const float Stalk = -0.057f;

    public static Prop Make(BoxCollider tank, Colour scales)
    {
        var fish = Prop.Named("Goldfish")
            .Looks(Silhouette(Blob(0.05f, 0.066f, 0.095f)).Solid(Block(0.04f, 0.06f, 0.07f).Centred()))
            .JointedBody(Weight / 3, InteractionObject.Fish, SurfaceMaterial.Fabric)
            .Grabbable(grip: new(0, -0.025f, -0.02f))
            .Tagged<DynamicZoneAffectedTag>();
        var middle = Joint(fish, "Middle", Blob(0.032f, 0.05f, 0.06f).At(z: -0.012f), Waist);
        var tail = Joint(middle, "Tail", Blob(0.035f, 0.06f, 0.05f).At(z: -0.035f), Stalk - Waist);

        // The veil's bone hangs on the tail, at -0.079 from the head, within the stretch where
        // AlongTail hands over to it.
        var (jaw, veil) = (fish.Point("Jaw", JawHinge), tail.Point("Veil", Vector3.Back * 0.022f));
        var fins = Array.ConvertAll([-1, 1], side => fish.Point("Fin", FinRoot * new Vector3(side, 1, 1)));
        var skin = fish.Point("Skin").SceneObject.Add(new SkinnedMeshRenderer { SharedMaterial = Skin });
        // The coarse mesh is built with the same bone numbers as the near one, so one set of bones
        // can move both.
        skin.FarMesh = BuildSkin(scales, cells: 0.4f);
        // The bones must come in the order of the constants from Head to RightFin, as the weights
        // hold only numbers.
        skin.Bind(BuildSkin(scales), fish.Transform, middle.Transform, tail.Transform, veil, jaw, fins[0], fins[1]);
        // Bind has dealt with the near mesh only, so the far one gets its bind poses from there.
        skin.FarMesh.BindPoses = skin.Mesh!.BindPoses;
        Outline(skin);
        // After Bind, or the folded pose would count as the rest pose and the fins would stand up
        // from the body.
        fins[0].LocalRotation = Quaternion.Euler(15, 160, 235);
        fins[1].LocalRotation = Quaternion.Euler(15, 190, 125);
        return fish.Leaning(0, turn: 80)
            .With(new Food { FoodType = FoodType.Fish, _renderers = [skin] })
            .With(
                new AquariumFish
                {
                    TargetEnvironmentState = FishEnvironmentState.InAir,
                    TargetMoveState = FishMoveState.RandomMove,
                    _middleBody = middle.Get<ArticulationBody>(),
                    _tailBody = tail.Get<ArticulationBody>(),
                    _mouthBone = jaw,
                    _leftFinBone = fins[0],
                    _rightFinBone = fins[1],
                    _veil = veil,
                    _aquariumCollider = tank,
                    _moveBodyCurve = Curve.EaseInOut(0, 0, 1, 1),
                    _baseMoveSpeed = 0.22f,
                    _baseRotationSpeed = 0.006f,
                    _linearDampingInWater = 2.5f,
                    _angularDampingInWater = 2,
                    _weight = Weight,
                    _ignoreTargetDistance = 0.05f,
                }
            );
    }

    /// <summary>What a link is measured by, until it is given its part of the skin.</summary>
    private static Model Silhouette(Shape shape) => new Model().Add(shape, Palette.Orange).Floating();

    /// <summary>Outlines know no skins, so each bone carries its part as an unseen mesh.</summary>
    private static void Outline(SkinnedMeshRenderer skin)
    {
        // The index is the bone's number in the weights, which PartOf compares.
        foreach (var (i, bone) in skin.Bones.Index())
        {
            // A link already has a renderer from its silhouette, which is reused; a bare point
            // gets a new one. Disabled, as the skin does the drawing.
            var part = bone.SceneObject.Get<MeshRenderer>() ?? bone.SceneObject.Add(new MeshRenderer());
            (part.Mesh, part.SharedMaterial, part.Enabled) = (PartOf(skin.Mesh!, i), Skin, false);
        }
    }

    /// <summary>
    /// Hinges a link to its parent at z, 35 degrees to either side about the upright axis. The
    /// spring pulls it back towards straight.
    /// </summary>
    private static Prop Joint(Prop parent, string name, Shape look, float z) =>
        parent
            .Part(name, Silhouette(look).Solid(Block(0.02f, 0.04f, 0.04f).Centred().At(z: -0.02f)), Vector3.Forward * z)
            .With(new ArticulationBody { Mass = Weight / 3 })
            .Knocking()
            .Turning(
                Vector3.Up,
                new()
                {
                    LowerLimit = -35,
                    UpperLimit = 35,
                    Stiffness = 4000,
                    Damping = 90,
                    DriveType = ArticulationDriveType.Acceleration,
                }
            );
}
