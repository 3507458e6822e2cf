/*
 * Builds a locked showcase with a sliding pane, a key and a keyhole, then shoves the pane before
 * and after the key is used. The lock holds the pane at zero; once it is opened, the logic slides
 * the pane a little way by itself and raises the hub event, and a further shove takes it to its
 * stop.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Showcases;

namespace Housecat.Game.Tests.Props;

public class ShowcaseTests
{
    [Fact]
    public void A_showcase_is_stuck_until_its_key_is_seated_and_then_slides_open_and_reports_once()
    {
        using var game = Bench.Panel(wall =>
        {
            var key = Keys.DoorKey().Under(wall, new(0.25f, 0.02f, -0.15f));
            key.With(new ShowcaseKey { moveablePart = key.Point("Blade") });
            var keyhole = wall.AddLock(key, new(0.2f, 0.35f, 0), Keys.Keyhole(Palette.Tomato));
            var keyLock = keyhole.SceneObject.Add(
                new KeyLock { visualLock = wall.Point("Barrel"), openDuration = 0.3f }
            );
            // The anchor is turned by -90 degrees about Y, which points the joint's free Z axis to
            // the left. That is why a push to the left counts as positive travel.
            var panel = wall.Link(
                    "Glass",
                    ControlLooks.Leaf(0.3f, 0.4f, Palette.Frost),
                    new(-0.4f, 0.1f, -0.03f),
                    mass: 2
                )
                .Get<ArticulationBody>();
            (panel.JointType, panel.AnchorRotation) = (ArticulationJointType.Prismatic, Quaternion.Euler(0, -90, 0));
            (panel.XMotion, panel.YMotion, panel.ZMotion) = (AxisMotion.Locked, AxisMotion.Locked, AxisMotion.Limited);
            // The pane can travel 0.3 m at most.
            panel.ZDrive = new() { UpperLimit = 0.3f, Damping = 20 };
            wall.With(
                new ShowcaseLogic
                {
                    showcasePanelBodies = [panel],
                    keyLock = keyLock,
                    distanceToDetectAsOpen = 0.05f,
                    onOpenDistanceTarget = 0.1f,
                }
            );
        });
        var (glass, reports) = (game.Find<ArticulationBody>("Glass"), 0);
        game.Hub.OnFishShowcaseOpened += () => reports++;
        // Returns the travel along the joint's one free axis, half a second after the push.
        float Shove()
        {
            glass.AddForce(Vector3.Left * 20, ForceMode.Impulse);
            game.RunSeconds(0.5f);
            return glass.JointPosition[0];
        }

        Assert.Equal(0, Shove(), tolerance: 0.005f);
        game.Player.Interact(game.Find<ShowcaseKey>()).Interact(game.Find<KeyLock>()).Wait(1.5f);

        // Nobody has pushed since the lock opened, so this 0.1 m is the pane's own move to
        // onOpenDistanceTarget.
        Assert.Equal(0.1f, glass.JointPosition[0], tolerance: 0.02f);
        Assert.Equal(0.3f, Shove(), tolerance: 0.01f);
        // The travel passed the 0.05 m detection distance and went on to 0.3 m, yet it is reported
        // once.
        Assert.Equal(1, reports);
    }
}
