using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Knives;
using Housecat.Game.Sound.Contacts;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit;

/// <summary>The steps that make a prop food. Every part of its model must be <c>Cookable()</c>.</summary>
public static class Foodstuffs
{
    /// <summary>Metres. The mouth stops short of the floor, so food is given some room to bite at.</summary>
    internal const float BiteReach = 0.1f;

    /// <summary>After <c>Body</c>: it lists the food that is laid within that radius, and names the dish.</summary>
    public static Prop HoldsDish(this Prop holder, DishCheckerType type, float radius, float floor = 0.012f)
    {
        const float Height = 0.1f;
        Prop checker = holder.Point("Dish checker", Vector3.Up * (floor + 0.01f)).SceneObject;
        Prop sign = checker.Point("Dish name").SceneObject;
        var label = WorldLabel.Create("none", 0.035f, Palette.China, sign);
        label.Outline = new(Palette.Ink, label.FontSize * 0.1f);
        label.Transform.LocalRotation = Quaternion.Euler(0, 180, 0);
        sign.With(new LookAtScript { IsStartResetDisabled = true }).SceneObject.SetActive(false);
        checker
            .With(
                new BoxCollider
                {
                    IsTrigger = true,
                    Centre = Vector3.Up * (Height / 2),
                    Size = new(radius * 1.5f, Height, radius * 1.5f),
                }
            )
            .With(
                new DishChecker
                {
                    DishCheckerType = type,
                    _dishName = sign.Transform,
                    _dishNameText = label,
                }
            );
        return holder.KeepsContents(radius, Height + floor);
    }

    /// <summary>What lies in it goes along when the paw lifts it.</summary>
    public static Prop KeepsContents(this Prop vessel, float radius, float height) =>
        vessel.With(
            new Contents { _inside = Bounds.FromMinMax(new(-radius, 0, -radius), new(radius, height, radius)) }
        );

    /// <summary>Food that the cat can carry, cook and freeze.</summary>
    /// <param name="crumbs">Given, the cat eats it when it puts its nose to it.</param>
    public static Prop Make(
        string name,
        FoodType type,
        Model model,
        InteractionObject kind = InteractionObject.Vegetable,
        Colour? crumbs = null,
        FoodPart part = FoodPart.Full,
        float mass = 0.5f
    )
    {
        var food = Prop.Named(name).Looks(model).Body(mass, kind, SurfaceMaterial.None).Grabbable();
        food.Rigidbody.AngularDrag = 4;
        return food.EdibleIf(crumbs).Cooks(type, part);
    }

    /// <summary>A knife cuts it into slices, which are food too, and edible if it is.</summary>
    /// <param name="layers">Its colour inside, by the place in its model, if it isn't the same throughout.</param>
    public static Prop Cuts(this Prop food, int into, Colour inside, Func<Vector3, Colour>? layers = null)
    {
        var (type, crumbs) = (food.Get<Food>().FoodType, food.SceneObject.Get<DissolveTeleporter>()?.DissolveColor);
        food.Slices(into, inside, layers).Tagged<KnifeHitInteractable>();
        var insideAt = layers ?? (_ => inside);
        food.SceneObject.GetInChildren<Edible>()?._insideAt = insideAt;
        foreach (var slice in food.Pieces)
        {
            var middle = slice.Transform.LocalPosition;
            slice.Rigidbody.AngularDrag = 4;
            slice
                .EdibleIf(crumbs, at => insideAt(at + middle))
                .Cooks(type, FoodPart.Piece)
                .Tagged<DistanceCheckAgent>()
                .Tagged<AudioPlayerDynamic>();
        }
        return food;
    }

    /// <summary>
    /// For the first meals: a beginner walks on without looking down, and the mouth is 0.26 m up then.
    /// </summary>
    public static Prop EasyToBite(this Prop food)
    {
        const float Reach = 0.25f;
        return food.With(bite => bite.SceneObject.Get<SphereCollider>()!.Radius = Reach);
    }

    /// <summary>A blender takes it, and sprays that colour.</summary>
    public static Prop Blends(this Prop food, Colour juice) =>
        food.Tagged<BlendableTag>().With(new BlendableColor { color = juice });

    /// <summary>After <c>Make</c>: the cat eats it out of its paw. Its nose leaves it, as it may be of use.</summary>
    public static Prop EatenOutOfPaw(this Prop food, Colour crumbs)
    {
        Prop bite = food.Point("Bite").SceneObject;
        bite.Edible(crumbs, whole: food);
        return food;
    }

    /// <summary>The same, but only once it is cooked.</summary>
    public static Prop EatenCooked(this Prop food, Colour crumbs) =>
        food.EatenOutOfPaw(crumbs)
            .With(new EdibleCookMeat { _food = food.Get<Food>(), _edible = food.SceneObject.GetInChildren<Edible>()! });

    /// <summary>After <c>Body</c>, and after <c>Edible</c>, which would take the smoke for its crumbs.</summary>
    public static Prop Cooks(this Prop prop, FoodType type, FoodPart part = FoodPart.Full) =>
        prop.With(
            new Food
            {
                FoodType = type,
                FoodPart = part,
                _renderers = prop.SceneObject.GetAllInChildren<MeshRenderer>(includeInactive: true),
                _lightSmoke = Smoke(prop.Point("Smoke")),
            }
        );

    internal static ParticleSystem Smoke(Transform place)
    {
        place.SceneObject.Add(new ParticleRenderer(ParticleLook.Puff));
        return place.SceneObject.Add(
            new ParticleSystem
            {
                PlaysOnEnable = false,
                Space = ParticleSpace.World,
                RateOverTime = 7,
                MaxParticles = 16,
                Shape = EmitterShape.Sphere(0.025f),
                StartColour = Palette.China.WithAlpha(0.4f),
                StartSize = (0.04f, 0.07f),
                StartSpeed = 0.02f,
                StartLifetime = (0.9f, 1.4f),
                GravityScale = -0.035f,
            }.Dispersing()
        );
    }

    /// <summary>With room to bite at, if it leaves crumbs at all.</summary>
    /// <param name="insideAt">What a bite lays open, if it isn't of the same colour as the crumbs.</param>
    internal static Prop EdibleIf(this Prop food, Colour? crumbs, Func<Vector3, Colour>? insideAt = null) =>
        crumbs is { } colour
            ? food.With(
                    new SphereCollider
                    {
                        Centre = food.Bounds.Centre,
                        Radius = BiteReach,
                        IsTrigger = true,
                    }
                )
                .Edible(colour)
                .With(bite => bite.Get<Edible>()._insideAt = insideAt)
            : food;
}
