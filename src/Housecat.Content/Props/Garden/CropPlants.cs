/*
 * Builds the plant of one crop as a child of a bed, together with the pool of fruits that it will
 * bear. AddPlant is the entry: it models the bush, hides it, and hands a PlantGrowController the
 * growing mesh, the stem collider, the plugs on its boughs and the pooled fruits. Plugs and fruits
 * meet through the spring socket system, as AddPlug and Fruit both use the socket type Plant. The
 * bough tip, the plug positions and the fruit's size are tied together, so a change to one has to
 * be carried through to the others.
 */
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
    /// <summary>
    /// Sets the number of boughs and of plugs alike, and the pool holds twice as many fruits: 6 for
    /// 3 plugs.
    /// </summary>
    private const int Fruits = 3;

    /// <summary>The share of its full size at which it starts.</summary>
    private const float Seedling = 0.05f;
    /// <summary>
    /// The tip of the first bough, from the plant's foot. The bough's tube ends here and the plugs
    /// are placed from here, so that both move together.
    /// </summary>
    private static readonly Vector3 Bough = new(0, 0.3f, -0.15f);

    /// <summary>
    /// The harvest particles come from the caller, so that the plants of a bed can share one burst.
    /// The controller that is returned sits on the plant's own object, which is inactive by then.
    /// </summary>
    public static PlantGrowController AddPlant(this Prop bed, Crop crop, Vector3 at, ParticleSystem harvest)
    {
        var bush = new Model()
            .Add(
                Tube(
                    [(0, 0, 0), (0.008f, 0.13f, 0.004f), (-0.006f, 0.26f, 0), (0, 0.38f, 0)],
                    0.009f,
                    0.004f,
                    sides: 8
                ),
                Palette.Leaf
            )
            .Add(
                Tube([(0, 0.2f, 0), (0, 0.28f, -0.06f), (0, Bough.Y, Bough.Z)], 0.0045f, 0.003f, sides: 7)
                    .Around(Fruits),
                Palette.Leaf
            )
            .Add(Whorl(0.17f, 0.1f, lean: 50, count: 5).At(y: 0.03f), Sprays.In(Palette.Leaf.Darker(0.1f)))
            .Add(Whorl(0.14f, 0.085f, lean: 45, count: 5).Turned(y: 30).At(y: 0.13f), Sprays.In(Palette.Leaf))
            .Add(
                Whorl(0.11f, 0.07f, lean: 40, count: 5).At(y: 0.24f),
                Sprays.In(Colour.Lerp(Palette.Leaf, Palette.SpringGreen, 0.5f))
            )
            .Add(Whorl(0.08f, 0.055f, lean: 30, count: 5).Turned(y: 30).At(y: 0.34f), Sprays.In(Palette.SpringGreen));
        Prop plant = bed.Point($"{crop.Name} plant", at).SceneObject;
        // The collider is a thin post as high as the stem, 0.38 m, and centred at half of that.
        // The leaves have no part in it.
        var stem = plant.SceneObject.Add(
            new BoxCollider { Centre = Vector3.Up * 0.19f, Size = new(0.03f, 0.38f, 0.03f) }
        );
        // The pool hangs from the bed and not from the plant, so hiding the plant does not hide
        // the fruits along with it.
        var pool = bed.Point($"{crop.Name} pool").SceneObject;
        plant.With(crop.Tag()).SceneObject.SetActive(false);
        // Growth has two parts, height and girth, each adding 0.95 to the seedling's 0.05 to make
        // 1. Their curves are listed in the same order: height is at 0.8 by 0.6 of the time, while
        // girth is only at 0.3 by 0.4. The plugs are turned by 0, 120 and 240 degrees like the
        // boughs, and moved by half a fruit, as a fruit is centred on its origin: a tomato hangs
        // at 0.2625 m, catnip stands at 0.365 m.
        return plant.SceneObject.Add(
            new PlantGrowController
            {
                PlantMesh = plant.Growing(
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

    private static Shape Whorl(float length, float width, float lean, int count) =>
        Sprays.Blade(length, width, curl: 65).Turned(x: -lean).Around(count);

    /// <summary>
    /// The body is kinematic, so that a fruit on its spring cannot drag the stalk away.
    /// </summary>
    private static SpringPlug AddPlug(Prop plant, Vector3 at)
    {
        Prop stalk = plant.Point("Stalk", at).SceneObject;
        return stalk
            .With(new Rigidbody { IsKinematic = true })
            .Tagged<SeparateRigidbodyTag>()
            .AsSpringPlug(SpringSocket.SocketType.Plant)
            .Get<SpringPlug>();
    }

    /// <summary>
    /// Makes one inactive fruit for the pool. The components come first and PlantGrowFruit last,
    /// because it is given the socket, the collider and the reseter that were added before it.
    /// </summary>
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
        // It is switched off before the socket and PlantGrowFruit are added, and it leaves here
        // still inactive.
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
