using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Cat.Movement;

namespace Housecat.Content.Characters.Cat;

// How it walks, jumps and climbs.
public sealed partial class PlayerCat
{
    // Metres a second.
    private const float WalkSpeed = 1.5f;
    private const float WallLeapSpeed = 1.5f;
    private const float WallDropSpeed = 1.8f;

    /// <summary>Clears a chair from the floor and a counter from the chair, but not a table from the floor.</summary>
    private const float JumpSpeed = 3.3f;

    /// <summary>Where the cat feels for a wall. It tops out as this passes the edge.</summary>
    private const float ChestHeight = 0.22f;

    public PlayerMovement Movement { get; private set; }

    private void AddMovement()
    {
        Movement = Root.Add(
            new PlayerMovement
            {
                camera = Head.Transform,
                rigidbody = Body,
                _bodyCollider = _bodyCapsule,
                _slick = _slick,
                _grippy = Fur(friction: 1.5f, MaterialCombine.Maximum),

                // Narrower than the body, so that a wall is never ground, but wide enough to find any edge it rests on.
                groundChecker = Checker("Ground", new(0f, 0.07f, 0f), Radius - 0.008f, CatCollisions.Solid),
                forwardCollideChecker = Checker("Ahead", new(0f, ChestHeight, 0.09f), 0.06f, CatCollisions.Climbable),
                backCollideChecker = Checker("Behind", new(0f, 0.3f, -0.085f), 0.03f, CatCollisions.Climbable),
                walkSpeed = WalkSpeed,
                jumpForce = Mass * JumpSpeed,
                forwardStuckJumpForce = Mass * WallLeapSpeed,
                climbIdleBackForce = Mass * WallDropSpeed,
                freeStateInputInfluence = 0.4f,
                ungraundedRotationFollowIncreaseCurve = Curve.EaseInOut(0f, 0f, 1f, 1f),
                mouseSensitivity = 12f,
                updownRange = 85f,
            }
        );
        Root.Add<PlayerMovementInstaller>();
        AddWallRays();
    }

    private GroundChecker Checker(string name, Vector3 at, float radius, LayerMask mask) =>
        Part(name, Root, at)
            .Add(
                new GroundChecker
                {
                    checkRadius = radius,
                    checkMask = mask,
                    _body = _bodyCapsule,
                }
            );

    private void AddWallRays()
    {
        var rays = Part("Wall rays", Root, Vector3.Up * ChestHeight);
        rays.Add<RayGroundCheckersContainer>();
        foreach (var side in new[] { -0.04f, 0f, 0.04f })
            Part("Ray", rays, Vector3.Right * side)
                .Add(new RayGroundChecker { rayDistance = 0.18f, checkMask = CatCollisions.Climbable });
    }
}
