/*
 * Builds a toy brick with a key on its studs and a lock under it, and a set of five such bricks.
 * Brick makes the looks and the body first, then adds key and lock to points of it, and ties them
 * together in one ConstructorElement. Set calls Brick for each colour and lays the results out
 * under one parent.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.BuildingBricks;

namespace Housecat.Content.Props;

/// <summary>Toy bricks that click together when one is put on another.</summary>
public static class BuildingBricks
{
    // Metres.
    private const float Side = 0.12f;
    private const float Height = 0.075f;
    private const float Skin = 0.004f;

    public static Prop Brick(Colour? colour = null)
    {
        var plastic = (colour ?? Palette.Cobalt).Glossy();
        var brick = Prop.Named("Building brick")
            .Looks(
                new Model()
                    .Solid(Shapes.Box(Side, Height, Side, 0.006f), plastic)
                    .Add(
                        Shapes.Cylinder(0.018f, 0.016f, 0.003f, sides: 16).AtCorners(Side / 4, Side / 4).At(y: Height),
                        plastic
                    )
            )
            .Body(0.5f)
            .Grabbable();

        // The whole underside is the lock, so that a brick dropped askew still catches.
        var underside = brick.Point("Underside").SceneObject;
        // The mask of the element below holds just this layer, so the two must change together.
        underside.Layer = GameLayers.SnapPoint;
        // Skin is its thickness, and its middle lies at twice that, so it fills the layer from
        // 0.006 to 0.01 above the base, just inside the brick.
        underside.Add(
            new BoxCollider
            {
                Centre = Vector3.Up * 2 * Skin,
                Size = new(Side, Skin, Side),
                IsTrigger = true,
            }
        );
        var element = new ConstructorElement
        {
            _keys = [brick.Point("Studs", Vector3.Up * Height).SceneObject.Add(new ConstructorKey { Lenght = 0.04f })],
            _locks = [underside.Add<ConstructorLock>()],
            _constructorLockLayerMask = LayerMask.Of(GameLayers.SnapPoint),
        };
        // The test captures the element and counts its children each time it is called, not once
        // here.
        return brick
            .With(element)
            .With(new OpenPlace<ConstructorElement> { _radius = Side, _isOpen = () => element.Children.Count == 0 });
    }

    /// <summary>Five loose bricks, scattered over half a metre of floor.</summary>
    public static Prop Set()
    {
        var set = Prop.Named("Building bricks");
        // The nearest two centres are 0.21 apart and a brick is 0.17 across its corners, so none
        // overlap, however they are turned.
        Brick(Palette.Tomato).Under(set, new(-0.2f, 0f, 0.08f), turn: 15);
        Brick(Palette.Cobalt).Under(set, new(0.02f, 0f, 0.14f), turn: -20);
        Brick(Palette.Lemon).Under(set, new(0.22f, 0f, 0.03f), turn: 40);
        Brick(Palette.Leaf).Under(set, new(-0.1f, 0f, -0.13f), turn: 65);
        Brick(Palette.Orange).Under(set, new(0.11f, 0f, -0.16f), turn: 5);
        return set;
    }
}
