using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Props.Garden;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The plant of a crop, hidden in a bed until it is watered, and the fruits that it bears.</summary>
internal static class CropPlants
{
    private const int Fruits = 3;

    /// <summary>The share of its full size at which it starts.</summary>
    private const float Seedling = 0.05f;
    private static readonly Vector3 Bough = new(0, 0.3f, -0.15f);

    public static PlantGrowController AddPlant(this Prop bed, Crop crop, Vector3 at, ParticleSystem harvest)
    {
        var bush = new Model()
            .Add(Rod(Vector3.Zero, new(0, 0.38f, 0), 0.014f, 0.007f), Palette.Leaf)
            .Add(
                Tube([(0, 0.2f, 0), (0, 0.32f, -0.08f), (0, Bough.Y, Bough.Z)], 0.006f, steps: 2).Around(Fruits),
                Palette.Leaf
            )
            .Add(Leaf(0.2f, 0.09f, curl: 70).Turned(x: -40).Turned(y: 60).At(y: 0.04f).Around(3), Palette.Forest)
            .Add(Leaf(0.16f, 0.08f, curl: 70).Turned(x: -45).Turned(y: 60).At(y: 0.2f).Around(3), Palette.Leaf)
            .Add(Leaf(0.12f, 0.06f, curl: 70).Turned(x: -35).At(y: 0.35f).Around(5), Palette.SpringGreen);
        Prop plant = bed.Point($"{crop.Name} plant", at).SceneObject;
        var stem = plant.SceneObject.Add(
            new BoxCollider { Centre = Vector3.Up * 0.19f, Size = new(0.03f, 0.38f, 0.03f) }
        );
        var pool = bed.Point($"{crop.Name} pool").SceneObject;
        plant.With(crop.Tag()).SceneObject.SetActive(false);
        return plant.SceneObject.Add(
            new PlantGrowController
            {
                PlantMesh = plant.Morphs(
                    bush,
                    from: new(Seedling),
                    new(0, 1 - Seedling, 0),
                    new(1 - Seedling, 0, 1 - Seedling)
                ),
                PlantBlendshapeCurves =
                [
                    Curve.Smooth((0, 0), (0.6f, 0.8f), (1, 1)),
                    Curve.Smooth((0, 0), (0.4f, 0.3f), (1, 1)),
                ],
                PlantColliders = [stem],
                HarvestFx = harvest,
                AttachPlugs =
                [
                    .. Enumerable
                        .Range(0, Fruits)
                        .Select(i =>
                            AddPlug(
                                plant,
                                Quaternion.Euler(0, 360f * i / Fruits, 0)
                                    * (Bough + (crop.IsFlower ? Vector3.Up : Vector3.Down) * crop.Size.Y / 2)
                            )
                        ),
                ],
                FruitPool = pool.Add(
                    new PlantGrowFruitPool
                    {
                        FruitPool =
                        [
                            .. Enumerable
                                .Range(0, 2 * Fruits)
                                .Select(_ => Fruit(crop).Under(pool).Get<PlantGrowFruit>()),
                        ],
                    }
                ),
                FruitAnimation = Curve.Smooth((0, 0.05f), (0.75f, 1.15f), (1, 1)),
            }
        );
    }

    private static SpringPlug AddPlug(Prop plant, Vector3 at)
    {
        Prop stalk = plant.Point("Stalk", at).SceneObject;
        return stalk
            .With(new Rigidbody { IsKinematic = true })
            .Tagged<SeparateRigidbodyTag>()
            .AsSpringPlug(SpringSocket.SocketType.Plant)
            .Get<SpringPlug>();
    }

    private static Prop Fruit(Crop crop)
    {
        var fruit = Prop.Named(crop.Name);
        var visual = fruit.Part("Look", crop.Fruit);
        fruit
            .With(new BoxCollider { Size = crop.Size * 0.85f })
            .Body(0.4f, InteractionObject.Vegetable, SurfaceMaterial.Fabric)
            .Grabbable()
            .Blends(crop.Juice)
            .Tagged<SixAxisJoint>()
            .Tagged<PlantGrowFruitReseter>();

        if (crop.FruitTag is { } tag)
            fruit.With(tag());

        // It appears long after the scene has learnt which props the cat is near.
        fruit.Get<ObjectActivityController>().IsCatPresensDependent = false;
        fruit.SceneObject.SetActive(false);
        var socket = fruit.SceneObject.Add(
            new SpringSocket
            {
                Type = SpringSocket.SocketType.Plant,
                LimitPullingIn = false,
                DetachDistance = 0.06f,
                SpringLinear = 300,
                DamperLinear = 6,
                SpringAngular = 2,
                DamperAngular = 0.1f,
            }
        );
        return fruit
            .Tagged<VegetableSpringSocketSound>()
            .With(
                new PlantGrowFruit
                {
                    Socket = socket,
                    Visual = visual.Transform,
                    Colliders = [fruit.Get<Collider>()],
                    Center = fruit.Transform,
                    Color = crop.Juice,
                    Reseter = fruit.Get<PlantGrowFruitReseter>(),
                }
            );
    }
}
