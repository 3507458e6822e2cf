/*
 * Checks a pointer ray, a jump gesture and the direction of a jump. Each component is added by
 * hand to a bare object, gets its fields before it enters the scene, and is then driven by moving
 * the cat, the paw or the camera. The first two tests need a PawGame; the last needs only a camera
 * transform and so runs in a plain TestRuntime.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Dormant.Headset;
using Housecat.Game.Tests.Cat.Paws;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Speed;
using Housecat.Testing;

namespace Housecat.Game.Tests.Dormant;

public sealed class TrackedPawTests
{
    [Fact]
    public void A_pointer_works_until_the_cat_has_left_the_last_pointer_area()
    {
        using var game = new PawGame(scene =>
        {
            CatGame.Block(scene, new(5, -1, 3), new(2));
            foreach (var z in new[] { 3f, 4f })
            {
                var area = new SceneObject("Pointer area");
                area.Transform.LocalScale = new(2);
                area.Add(
                    new DistanceCheckArea { AreaFormType = AreaFormType.Box, AreaZoneType = AreaZoneType.PawRayCast }
                );
                scene.Spawn(area, new(0, 0, z), Quaternion.Identity);
            }
        });
        var (paw, dot) = (new SceneObject("Pointer"), new SceneObject("Dot"));
        paw.Add<LineRenderer>();
        var pointer = paw.Add(
            new PawRayCast
            {
                _pawStatePoser = game.Paw.PawStatePoser,
                _oppositeRayCast = new(),
                _layerMask = GameLayers.Scenery,
                _pickPoint = dot.Transform,
                _startLinePoint = paw.Transform,
                _endLinePoint = new SceneObject("End", dot).Transform,
            }
        );
        game.Scene.Spawn(paw, new(5, 0.5f, 0), Quaternion.Identity);

        // The first stop is 0.5 from the centres of both areas. The second is 1.6 from the first
        // centre but 0.6 from the other, so leaving one area must not switch off the pointer while
        // the other still holds the cat.
        game.Player.StandAt(new(0, 0, 3.5f)).Wait(2).StandAt(new(0, 0, 4.6f)).Wait(0.5f);
        Assert.True(pointer.IsPickPointActive);
        // The block is 2 deep around z 3, so the ray from z 0 meets its near face at z 2.
        Assert.Equal(2f, dot.Transform.Position.Z, 0.01f);

        game.Player.StandAt(Vector3.Zero).Wait(0.5f);
        Assert.False(pointer.IsRayCastActive);
        Assert.False(pointer.IsPickPointActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_downward_stroke_asks_for_a_jump_only_after_a_rest(bool hasRested)
    {
        using var game = new PawGame();
        AddVolume(new JumpTrigger(), 1);
        // The resting volume lies where the paw starts, at height 1.3, and is the only difference
        // between the two cases.
        if (hasRested)
            AddVolume(new IdleTrigger(), 1.3f);
        var paw = new SceneObject("Paw");
        paw.Add<Speedometer>();
        var detector = paw.Add(
            new HandControllerEventDetector
            {
                _sphereCastPoint = paw.Transform,
                _playerBody = game.Scene.Require<PlayerBody>(),
                _eventCollidersDetectMask = LayerMask.All,
            }
        );
        game.Scene.Spawn(paw, new(3, 1.3f, 0), Quaternion.Identity);

        // Six steps of 0.06 take the paw from 1.3 down to 0.94, through the jump volume around 1.
        // That volume is 0.12 across, so no step can leap over it. A frame after each step lets
        // the speed and the contacts be noticed.
        for (var frame = 0; frame < 6; frame++)
        {
            paw.Transform.Position += Vector3.Down * 0.06f;
            game.RunFrames();
        }

        Assert.Equal(hasRested, detector.IsForwardJumpConditions);
        // With the paw held still, the request must lapse by itself within 0.2 seconds.
        game.RunSeconds(0.2f);
        Assert.False(detector.IsForwardJumpConditions);

        void AddVolume(Component kind, float height)
        {
            var volume = game.Scene.Spawn(new SceneObject("Volume"), new(3, height, 0), Quaternion.Identity);
            volume.Add(new SphereCollider { Radius = 0.06f, IsTrigger = true });
            volume.Add(kind);
        }
    }

    /// <summary>
    /// Pitches above 180 look up: 300 is 60 degrees up and stays. 340 is only 20 up and 40 looks
    /// down, so both are raised to 315, which is 45 up. 275 is nearly vertical and is eased to 280.
    /// The angle must be compared with its sign, or 40 would end up at the wrong limit.
    /// </summary>
    [Theory]
    [InlineData(300, 300)]
    [InlineData(340, 315)]
    [InlineData(40, 315)]
    [InlineData(275, 280)]
    public void A_jump_is_aimed_steeply_up_wherever_the_camera_looks(float cameraPitch, float aim)
    {
        using var test = new TestRuntime();
        var camera = new SceneObject("Camera").Transform;
        camera.EulerAngles = new(cameraPitch, 30, 0);
        var follower = test.Spawn(new JumpDirectionFollower { _camera = camera });

        test.RunFrames();

        // Only the pitch is limited; the camera's turn of 30 comes through unchanged.
        Near.Equal(Quaternion.Euler(aim, 30, 0), follower.Transform.Rotation);
    }
}
