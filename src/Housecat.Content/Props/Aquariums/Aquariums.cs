/*
 * Makes the fish tank on its cabinet, with water, fish and a shaker of fish food. Aquarium puts it
 * together in a fixed order: AddWater first creates the space the fish swim in, then Fish looks
 * that space up by name for each fish, and AddFlakes fills a pool that FishFood hands to the
 * shaker. Cabinet and furnishings are one model, while the water is a part of its own that carries
 * the triggers, the zone, the bubbles and the AquariumWater component. Fish and FishFoodOf also
 * serve callers who already have an aquarium.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Aquariums;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>The fish tank. A scene has one at most, turned by whole quarters.</summary>
public static class Aquariums
{
    /// <summary>The rendering layer of what is under water.</summary>
    internal const uint Submerged = 1 << 1;

    /// <summary>
    /// Rendering layers are bits: this is the first and Submerged the second, so what is in the
    /// water gets both, 1 | 2 = 3, and what is in the air only this one.
    /// </summary>
    private const uint Dry = 1;
    /// <summary>
    /// The top of the cabinet, on which tank, chest and fish food stand: its box starts at 0.08 and
    /// is 0.38 high.
    /// </summary>
    private const float Stand = 0.46f;
    private const float Side = 0.62f;
    private const float Rim = 0.32f;
    /// <summary>
    /// Height of the water above the tank's underside, 0.05 below the rim.
    /// </summary>
    private const float Surface = 0.27f;
    private const float Pane = 0.02f;
    /// <summary>
    /// Off centre to make room for the chest. The tank covers x from -0.57 to 0.05, the chest
    /// begins at 0.07 and ends at 0.41, and the fish food stands beyond it at 0.5.
    /// </summary>
    private const float TankX = -0.26f;
    /// <summary>
    /// Ties AddWater, which names a point so, to Fish, which finds it by that name. The collider
    /// there is disabled and touches nothing; it is passed to the fish for its bounds, which run
    /// from 0.03 to 0.20 above the tank's underside.
    /// </summary>
    private const string SwimmingRoom = "Swimming room";

    /// <summary>
    /// On a cabinet 1.2 m wide and 0.7 deep, with its fish food. From the chest beside it the cat looks in from above.
    /// </summary>
    public static Prop Aquarium(int fish = 3)
    {
        var cabinet = new Model()
            .Solid(Box(1.2f, Stand - 0.08f, 0.7f).At(y: 0.08f), Patterns.Wood(Palette.Oak))
            .Add(Cone(0.025f, 0.08f, 0.04f).AtCorners(0.53f, 0.28f), Palette.Walnut)
            .Add(Fittings.DrawerFront(0.54f, 0.3f, Palette.Honey), new Vector3(-0.29f, 0.12f, -0.35f))
            .Add(Fittings.DrawerFront(0.54f, 0.3f, Palette.Honey), new Vector3(0.29f, 0.12f, -0.35f))
            .Solid(Box(0.34f, 0.26f, 0.36f, round: 0.03f).At(0.24f, Stand, 0.13f), Palette.Teal)
            .Add(Box(0.35f, 0.02f, 0.37f, round: 0.005f).At(0.24f, Stand + 0.17f, 0.13f), Palette.Brass)
            .Add(Furnishings(), new Vector3(TankX, Stand, 0));
        var aquarium = Prop.Named("Aquarium").Looks(cabinet).Fixed();
        // Before the fish, which need the swimming room that this adds.
        AddWater(aquarium);
        Colour[] scales = [Palette.Orange, Palette.Lemon, Palette.Tomato, Palette.Lavender];
        for (var i = 0; i < fish; i++)
        {
            // Spreads the fish evenly on a circle of 0.13 round the middle of the tank: three fish
            // get 0, 120 and 240 degrees. With none the loop does not run, so nothing is divided
            // by zero. The colours start again after the fourth fish.
            var turn = 360f * i / fish;
            var swimmer = Fish(aquarium, scales[i % scales.Length])
                .Under(
                    aquarium,
                    new Vector3(TankX, Stand + 0.15f, 0) + Quaternion.Euler(0, turn, 0) * Vector3.Right * 0.13f,
                    turn
                );
            // These fish start out in the water, so gravity is switched off for each link of the
            // body and the state is set to match. A fish from the public Fish method gets neither,
            // as it may be put down anywhere.
            foreach (var link in swimmer.SceneObject.GetAllInChildren<ArticulationBody>())
                link.UsesGravity = false;
            swimmer.Get<AquariumFish>().TargetEnvironmentState = FishEnvironmentState.InWater;
        }
        // The pool has to exist first, because the shaker keeps a reference to it.
        FishFood(AddFlakes(aquarium)).Under(aquarium, new(0.5f, Stand, -0.24f));
        return aquarium;
    }

    /// <summary>A fish that belongs in that aquarium, to be put down anywhere.</summary>
    public static Prop Fish(Prop aquarium, Colour? scales = null) =>
        Goldfish.Make(aquarium.SceneObject.FindNamed(SwimmingRoom)!.Require<BoxCollider>(), scales ?? Palette.Orange);

    /// <summary>The aquarium's shaker, for tagging.</summary>
    public static Prop FishFoodOf(Prop aquarium) =>
        aquarium
            .SceneObject.GetAllInChildren<SurfaceMarker>()
            .First(marker => marker.InteractionObject == InteractionObject.BulkBox)
            .SceneObject;

    private static Model Furnishings()
    {
        // The colour goes by height: at.Y * 5 is 0 at the root and would reach 1 at 0.2, the
        // length of a leaf, so the weed turns lighter towards the tips.
        var weed = new Model().Add(
            Leaf(0.2f, 0.035f, curl: 30).Turned(x: -6).Around(5),
            at => Colour.Lerp(Palette.Forest, Palette.SpringGreen, at.Y * 5)
        );
        // Measured from the middle of the tank's underside; Aquarium moves the whole by TankX and
        // Stand.
        return new Model()
            .Add(Box(Side - Pane, 0.03f, Side - Pane), Palette.Butter)
            .Add(Blob(0.09f, 0.06f, 0.07f).Lumpy().At(0.19f, 0.035f, -0.16f).Around(3), Palette.Slate.Lighter())
            .Add(weed, new Vector3(-0.2f, 0.03f, 0.2f))
            .Add(weed, new Vector3(-0.21f, 0.03f, -0.17f), scale: 0.7f)
            .Add(Cylinder(0.045f, 0.11f).At(0.18f, 0.03f, 0.2f), Palette.Lavender)
            .Add(Cone(0.058f, 0.06f).At(0.18f, 0.14f, 0.2f), Palette.Coral)
            .Add(Spot(0.018f, 0.045f).At(0.18f, 0.06f, 0.2f), Palette.Navy)
            .Add(Box(Side + 0.01f, 0.018f, 0.026f, round: 0.005f).At(z: Side / 2 - Pane / 2).Around(4), Palette.Navy)
            .Add(
                Box(Side + 0.01f, 0.018f, 0.026f, round: 0.005f).At(0, Rim - 0.016f, Side / 2 - Pane / 2).Around(4),
                Palette.Navy
            )
            .Add(Block(0.014f, Rim, 0.014f).AtCorners(Side / 2 - 0.005f, Side / 2 - 0.005f), Palette.Navy);
    }

    private static void AddWater(Prop aquarium)
    {
        // The clear width between the panes, 0.62 - 0.04 = 0.58.
        const float Inside = Side - 2 * Pane;
        // The water is drawn by its four sides only, 3 mm in from the tank's outer faces so that
        // they do not coincide. The panes and the floor are solids with no colour given; they keep
        // things in.
        var glass = new Model()
            .Add(
                Block(Side - 0.006f, Surface, Side - 0.006f).Without(Vector3.Up, Vector3.Down).TwoSided(),
                LiquidMaterials.Water.Glass(0.2f)
            )
            .Solid(Block(Side, Rim, Pane).At(z: Side / 2 - Pane / 2).Around(4))
            .Solid(Block(Inside, 0.03f, Inside))
            .Floating();
        var tank = aquarium
            .Part("Water", glass, new(TankX, Stand, 0))
            .Fixed(SurfaceMaterial.Glass)
            .Unmerged()
            .Tagged<AquariumTintIgnoreMarker>();
        // The body of the water as a trigger: its centre at 0.15 and height of 0.24 make it reach
        // from the top of the floor, 0.03, to the surface at 0.27.
        tank.With(
            new BoxCollider
            {
                IsTrigger = true,
                Centre = Vector3.Up * (Surface / 2 + 0.015f),
                Size = new(Inside, Surface - 0.03f, Inside),
            }
        );
        ClearWater.Fill(tank, Side, Surface, bed: 0.032f);
        // A sheet 1 cm thick at the surface, apart from the trigger for the water below it.
        // AquariumWater gets its WaterTop further down.
        Prop top = tank.Point("Surface", Vector3.Up * Surface).SceneObject;
        top.With(new BoxCollider { IsTrigger = true, Size = new(Inside, 0.01f, Inside) }).Tagged<WaterTop>();

        // Where the fish wander: lower than the surface by the height of a fin.
        tank.Point(SwimmingRoom)
            .SceneObject.Add(
                new BoxCollider
                {
                    IsTrigger = true,
                    Enabled = false,
                    Centre = Vector3.Up * 0.115f,
                    Size = new(Inside, 0.17f, Inside),
                }
            );
        // The area is sized through the scale of its point, not by a field. Centred at half the
        // rim's height, it covers the whole tank, including the air above the water.
        var zone = tank.Point("Aquarium zone", Vector3.Up * (Rim / 2));
        zone.LocalScale = new(Side, Rim, Side);
        zone.SceneObject.Add(
            new DistanceCheckArea
            {
                AreaFormType = AreaFormType.Box,
                AreaFunction = AreaFunction.GameZoneArea,
                AreaZoneType = AreaZoneType.Aquarium,
            }
        );

        // The water covers the paw and the fish in it, instead of lying behind them.
        zone.SceneObject.Add(
            new DynamicPawInZone { layerInZone = GameLayers.Dynamic, layerOutZone = GameLayers.Overlay }
        );
        // They rise from beside the little tower. Without gravity they keep their speed, and 0.12
        // * 1.8 = 0.216 m above a start at 0.05 ends them at 0.266, just under the surface.
        var bubbles = Pouring.Spray(
            tank.Point("Bubbles", new(0.18f, 0.05f, 0.14f), Emitters.Upwards),
            Palette.China,
            rate: 4,
            speed: 0.12f,
            size: 0.018f,
            spread: 6,
            ParticleLook.Bubble
        );
        (bubbles.PlaysOnEnable, bubbles.GravityScale, bubbles.StartLifetime) = (true, 0, 1.8f);
        // Comes last because it needs the surface made above.
        tank.With(
            new AquariumWater
            {
                _fishFocusPoint = tank.Point("Fish focus"),
                _waterTop = top.Get<WaterTop>(),
                _waterSplash = tank.Burst(
                    "Splash",
                    ParticleLook.Drop,
                    LiquidMaterials.Water.Lighter(),
                    count: 34,
                    speed: 1.8f,
                    size: 0.03f,
                    gravity: 0.6f
                ),
                waterTintMaterial = Tint,
                layerInWater = Dry | Submerged,
                layerInAir = Dry,
                _pushingOutForce = 11,
                _pushingBalanceForce = 0.5f,
            }
        );
    }

    private static Material Tint =>
        new Material(BuiltInShaders.Unlit, LiquidMaterials.Water.WithAlpha(0.1f)).WithBlending(BlendMode.Alpha);

    /// <summary>
    /// Makes the flakes in advance, as children of one point on the aquarium. Sixteen are enough
    /// for four shakes of four pieces each.
    /// </summary>
    private static AquariumFoodObjectPool AddFlakes(Prop aquarium)
    {
        const int Flakes = 16;
        Prop pool = aquarium.Point("Flakes").SceneObject;
        return pool.SceneObject.Add(
            new AquariumFoodObjectPool { _foodPiecesPool = [.. Enumerable.Range(0, Flakes).Select(Flake)] }
        );

        AquariumFoodPiece Flake(int index)
        {
            Colour[] colours = [Palette.Coral, Palette.Mustard, Palette.SpringGreen];
            var flake = pool.Part(
                    "Flake",
                    new Model().Add(Cylinder(0.009f, 0.003f, sides: 5), colours[index % colours.Length]).Floating()
                )
                .OnLayer(GameLayers.Dynamic)
                .With(new SphereCollider { Radius = 0.006f })
                .With(new Rigidbody { Mass = 0.25f, AngularDrag = 4 });
            // Flakes have a body and a collider, so they start switched off; otherwise they would
            // tumble out as soon as the scene begins.
            flake.SceneObject.SetActive(false);
            return flake.SceneObject.Add(new AquariumFoodPiece { targetScale = 1 });
        }
    }

    /// <summary>A swipe with it in the paw scatters flakes ahead.</summary>
    private static Prop FishFood(AquariumFoodObjectPool flakes)
    {
        // The six holes lie at 0.1155, half a millimetre above the cap, which ends at 0.115, so
        // that the cap does not hide them.
        var model = new Model()
            .Add(Cylinder(0.036f, 0.1f, round: 0.004f), Palette.Lemon)
            .Add(Cylinder(0.038f, 0.02f, round: 0.005f).At(y: 0.095f), Palette.Cobalt)
            .Add(Disc(0.004f).At(0, 0.1155f, 0.018f).Around(6), Palette.Ink)
            .Add(Blob(0.036f, 0.024f, 0.01f).At(-0.004f, 0.05f, -0.034f), Palette.Tomato)
            .Add(
                Extrusion([(0.008f, 0), (0.024f, 0.013f), (0.024f, -0.013f)], 0.012f).At(0, 0.05f, -0.031f),
                Palette.Tomato
            );
        // FishFoodOf finds the shaker by this BulkBox kind and takes the first it meets, so
        // nothing else on the aquarium may be marked with it.
        var shaker = Prop.Named("Fish food").Looks(model).Body(0.5f, InteractionObject.BulkBox).Grabbable();
        // The spout is 1.5 cm above the cap, clear of the shaker itself, and tilted so that the
        // flakes do not leave straight upwards.
        return shaker
            .With(
                new BulkBox
                {
                    _spawnPoint = shaker.Point("Spout", Vector3.Up * 0.13f, Quaternion.Euler(30, -15, 0)),
                    _objectPool = flakes,
                    _piecesPerShake = 4,
                }
            )
            .Tagged<FishFoodHitHandler>()
            .Tagged<HitAnimationAsFishFoodTag>();
    }
}
