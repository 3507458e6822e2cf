using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Physics;

/// <summary>A runtime with a floor whose top is at height 0, and short ways to put things on it.</summary>
internal sealed class Yard : TestRuntime
{
    public Yard() => Floor = Block(new(0f, -0.5f, 0f), new(60f, 1f, 60f));

    public PhysicsWorld Physics => Runtime.Physics;

    public BoxCollider Floor { get; }

    /// <summary>A square of two triangles that faces up, with texture coordinates from 0 to 1 along X and Z.</summary>
    public static Mesh Sheet(float side)
    {
        var builder = new MeshBuilder();
        foreach (var uv in new Vector2[] { new(0, 0), new(0, 1), new(1, 1), new(1, 0) })
            builder.AddVertex(new Vector3(uv.X - 0.5f, 0f, uv.Y - 0.5f) * side, Vector3.Up, uv);
        builder.AddQuad(0, 1, 2, 3);
        return builder.ToMesh();
    }

    /// <summary>The rims of a plate that stands on its origin. Only their hull is of use.</summary>
    public static Mesh Plate(float height)
    {
        const int Sides = 24;
        var builder = new MeshBuilder();
        for (var i = 0; i < Sides; i++)
        {
            var outwards = Quaternion.AngleAxis(360f * i / Sides, Vector3.Up) * Vector3.Forward;
            builder.AddVertex(outwards * 0.07f, Vector3.Down);
            builder.AddVertex(outwards * 0.11f + Vector3.Up * height, Vector3.Up);
            builder.AddTriangle(i * 2, i * 2 + 1, (i * 2 + 2) % (Sides * 2));
        }

        return builder.ToMesh();
    }

    public SceneObject Place(Vector3 at, SceneObject? parent = null)
    {
        var place = parent is null ? Spawn(new SceneObject("Thing")) : new SceneObject("Part", parent);
        place.Transform.Position = at;
        return place;
    }

    public BoxCollider Block(Vector3 at, Vector3 size, SceneObject? parent = null) =>
        Place(at, parent).Add(new BoxCollider { Size = size });

    public Rigidbody Crate(Vector3 at, float side = 0.2f, float mass = 1f) =>
        Block(at, new(side)).SceneObject.Add(new Rigidbody { Mass = mass });

    public Rigidbody Ball(Vector3 at, float radius, float mass, PhysicsMaterial? material = null) =>
        Place(at)
            .Add(new SphereCollider { Radius = radius, Material = material })
            .SceneObject.Add(new Rigidbody { Mass = mass });

    /// <summary>An upright, slippery capsule of 4 kg whose feet are at its origin.</summary>
    public Rigidbody Cat(Vector3 at)
    {
        var slippery = new PhysicsMaterial
        {
            DynamicFriction = 0f,
            StaticFriction = 0f,
            FrictionCombine = MaterialCombine.Minimum,
        };
        var cat = Place(at);
        cat.Add(
            new CapsuleCollider
            {
                Radius = 0.12f,
                Height = 0.35f,
                Centre = new(0f, 0.175f, 0f),
                Material = slippery,
            }
        );
        return cat.Add(new Rigidbody { Mass = 4f, FrozenAxes = FrozenAxes.Rotation });
    }

    public ArticulationBody Base(Vector3 at) => Place(at).Add(new ArticulationBody { IsImmovable = true });

    /// <summary>A 20 g cap with 5 mm of travel, whose top is 10 cm above the floor.</summary>
    public ArticulationBody Button(float stiffness) =>
        Block(new(0f, 0.09f, 0f), new(0.06f, 0.02f, 0.06f), Base(default).SceneObject)
            .SceneObject.Add(
                new ArticulationBody
                {
                    Mass = 0.02f,
                    UsesGravity = false,
                    JointType = ArticulationJointType.Prismatic,
                    XMotion = AxisMotion.Locked,
                    YMotion = AxisMotion.Limited,
                    YDrive = new() { LowerLimit = -0.005f, Stiffness = stiffness },
                }
            );

    /// <summary>
    /// A 15 kg door on an upright hinge at the origin. Shut, it reaches along X; it opens by 100 degrees.
    /// </summary>
    public ArticulationBody Door()
    {
        var door = Place(new(0f, 1f, 0f), Base(default).SceneObject);
        door.Add(new BoxCollider { Size = new(0.8f, 2f, 0.04f), Centre = new(0.4f, 0f, 0f) });
        return door.Add(
            new ArticulationBody
            {
                Mass = 15f,
                JointType = ArticulationJointType.Revolute,
                AnchorRotation = Quaternion.FromTo(Vector3.Right, Vector3.Up),
                TwistMotion = AxisMotion.Limited,
                XDrive = new() { UpperLimit = 100f },
            }
        );
    }

    /// <summary>Does something before each frame.</summary>
    public void Run(float seconds, Action eachFrame)
    {
        for (var frame = 0; frame < MathF.Round(seconds * Runtime.Time.TargetFrameRate); frame++)
        {
            eachFrame();
            RunFrames();
        }
    }
}
