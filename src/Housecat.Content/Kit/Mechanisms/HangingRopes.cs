using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Toolkit.Ropes;
using Housecat.Toolkit.Ropes.Renderers;

namespace Housecat.Content.Kit;

/// <summary>Ropes that hang and swing.</summary>
public static class HangingRopes
{
    /// <summary>Adds a rope between two of the prop's own points, which may move.</summary>
    /// <param name="slack">Its length over the distance between them.</param>
    public static Toolkit.Ropes.Rope SlingRope(
        this Prop prop,
        Transform from,
        Transform to,
        float radius,
        Colour colour,
        float slack = 1.15f
    )
    {
        var thing = prop.Point("Rope").SceneObject;
        thing.Add(new TubeRenderer { SharedMaterial = new Material(BuiltInShaders.Toon, colour) });
        return thing.Add(
            new Toolkit.Ropes.Rope
            {
                ropeRenderer = thing.Add(new RopeMeshRenderer { subdivisions = 2 }),
                radius = radius,
                spawnPoints =
                [
                    prop.Transform.InverseTransformPoint(from.Position),
                    prop.Transform.InverseTransformPoint(to.Position),
                ],
                ropePreProcessors = [Pin(from, 0), Pin(to, 1)],
                simulation = new()
                {
                    resolution = 14,
                    lengthMultiplier = slack,
                    energyLoss = 0.008f,
                },
            }
        );

        RopeConnection Pin(Transform end, float location) =>
            thing.Add(new RopeConnection { ropeLocation = location, transformSettings = new(end) });
    }

    /// <summary>
    /// Makes it drag over the scenery. It must be laid out at its full length, or it would spring through the floor.
    /// </summary>
    /// <param name="bends">Between its ends, in its prop's space.</param>
    public static void LaidAlong(this Toolkit.Ropes.Rope rope, IEnumerable<Vector3> bends)
    {
        rope.spawnPoints = [rope.spawnPoints[0], .. bends, rope.spawnPoints[1]];
        rope.simulation.energyLoss = 0.12f;
        rope.collisions = new()
        {
            enabled = true,
            influenceRigidbodies = false,
            selfCollision = false,
            stride = 1,
            collisionMargin = 0.008f,
            ignoreLayers = ~GameLayers.Scenery,
        };
    }
}
