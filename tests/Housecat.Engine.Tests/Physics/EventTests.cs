/*
 * Drops, wakes, moves and switches off objects in a small physics scene, and checks which contact
 * and trigger events reach each side. Each test builds its own Yard, puts a Witness on the objects
 * of interest, runs simulated time and then compares what was recorded: Impacts for the details of
 * a hit, Heard for the order of beginnings and ends, Stays for touches that last. The witness has
 * to be in place before the run, or it would miss the first event. Several tests first wait for a
 * crate to fall asleep, as a sleeper's touches are reported differently.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Physics;

public class EventTests
{
    [Theory]
    [InlineData(0.01f)]
    [InlineData(20f)]
    public void An_impact_tells_both_sides_where_how_fast_and_how_hard(float mass)
    {
        using var yard = new Yard();
        var body = yard.Place(Vector3.Up * 0.5f).Add(new Rigidbody { Mass = mass, UsesGravity = false });
        // The sphere sits on a child of the body's object, so one impact has to reach both the
        // body's witness and the collider's own.
        var foot = yard.Place(body.Position, body.SceneObject).Add(new SphereCollider { Radius = 0.1f });
        var (onBody, onFoot) = (body.SceneObject.Add<Witness>(), foot.SceneObject.Add<Witness>());
        var onFloor = yard.Floor.SceneObject.Add<Witness>();
        // The underside of the sphere starts 0.4 above the floor. Without gravity it lands after
        // 0.4 / 5 = 0.08 s, well within the run.
        body.Velocity = Vector3.Down * 5f;
        yard.RunSeconds(0.3f);

        var (ours, theirs) = (Assert.Single(onBody.Impacts), Assert.Single(onFloor.Impacts));
        Assert.Single(onFoot.Impacts);
        Assert.Equal((yard.Floor, null, foot), (ours.Collider, ours.Body, ours.OwnCollider));
        Assert.Equal((foot, body, body.SceneObject), (theirs.Collider, theirs.Rigidbody, theirs.SceneObject));
        Near.Equal(Vector3.Zero, ours.Point, 0.005f);
        Near.Equal(Vector3.Up, ours.Normal, 1e-3f);
        // The relative velocity is the other side's minus one's own: 0 - (-5) gives 5 upwards.
        // Times the mass that is the impulse, 0.05 for the light body and 100 for the heavy one,
        // hence a tolerance that scales with mass.
        Near.Equal(Vector3.Up * 5f, ours.RelativeVelocity, 1e-3f);
        Near.Equal(Vector3.Up * 5f * mass, ours.Impulse, 0.25f * mass);
        Assert.Equal((-ours.Normal, -ours.Impulse), (theirs.Normal, theirs.Impulse));
    }

    [Fact]
    public void An_impact_is_reported_in_full_whenever_in_the_step_it_comes()
    {
        // Each pass lengthens the fall by 0.004, which at speed 5 delays the landing by 0.8 ms.
        // Together the passes spread it over about 18 ms, to catch a report that depends on where
        // in a step the contact begins.
        for (var gap = 0.3f; gap < 0.39f; gap += 0.004f)
        {
            using var yard = new Yard();
            var ball = yard.Ball(Vector3.Up * (0.1f + gap), 0.1f, mass: 2f);
            var witness = ball.SceneObject.Add<Witness>();
            (ball.UsesGravity, ball.Velocity) = (false, Vector3.Down * 5f);
            yard.RunSeconds(0.2f);

            Near.Equal(Vector3.Up * 5f, witness.Impacts[0].RelativeVelocity, 0.05f);
            Near.Equal(Vector3.Up * 10f, witness.Impacts[0].Impulse, 1f);
        }
    }

    [Fact]
    public void A_touch_stays_until_sleep_outlasts_it_and_ends_once()
    {
        using var yard = new Yard();
        var crate = yard.Crate(Vector3.Up * 0.3f);
        var (witness, reports) = (crate.SceneObject.Add<Witness>(), 0);
        yard.Physics.OnContactReport += collisions => reports += collisions.Length;
        yard.RunUntil(() => crate.IsSleeping, withinSeconds: 2f);
        // Taken at the moment of falling asleep: another second of rest must add nothing to it,
        // and must not end the touch either.
        var stays = witness.Stays;
        yard.RunSeconds(1f);
        Assert.True(stays > 20);
        Assert.Equal(witness.Stays, stays);

        crate.WakeUp();
        yard.RunFrames(5);
        crate.Velocity = Vector3.Up * 3f;
        yard.RunFrames(5);
        Assert.Equal(["hit", "parted"], witness.Heard);
        // Waking must not count as a new hit, so the reports add up to the stays plus one "hit"
        // and one "parted".
        Assert.Equal(witness.Stays + 2, reports);
    }

    [Fact]
    public void A_handler_may_switch_its_object_off_and_the_other_side_still_hears()
    {
        using var yard = new Yard();
        var (plate, head) = (yard.Crate(Vector3.Up), yard.Crate(Vector3.Up * 0.1f));
        // The plate goes inactive inside its own handler, while the same impact may still have to
        // be passed on to the head below it.
        plate.SceneObject.Add(new Witness { OnImpact = () => plate.SceneObject.SetActive(false) });
        var witness = head.SceneObject.Add<Witness>();
        yard.RunSeconds(1f);

        // The head's first hit is the floor and its second the plate. No "parted" follows,
        // although the plate is gone.
        Assert.Equal(["hit", "hit"], witness.Heard);
        Assert.Same(plate, witness.Impacts[1].Body);
    }

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(true, true, true)]
    [InlineData(false, false, false)]
    public void A_static_trigger_notices_whatever_has_a_body(bool hasBody, bool isTrigger, bool isNoticed)
    {
        using var yard = new Yard();
        var (zone, visitor) = (yard.Block(Vector3.Up * 2f, Vector3.One), yard.Block(new(-1f, 2f, 0f), new(0.2f)));
        (zone.IsTrigger, visitor.IsTrigger) = (true, isTrigger);
        if (hasBody)
            visitor.SceneObject.Add(new Rigidbody { IsKinematic = true });
        Witness[] witnesses = [zone.SceneObject.Add<Witness>(), visitor.SceneObject.Add<Witness>()];
        // The visitor overlaps the zone while its centre is between x = -0.6 and 0.6 (half of 1
        // plus half of 0.2). At 1/30 a call that takes 36 calls, which is where the 34 to 37 stays
        // come from.
        yard.Run(1f, () => visitor.Transform.Position += Vector3.Right / 30f);

        Assert.All(witnesses, witness => Assert.Equal(isNoticed ? ["in", "out"] : [], witness.Heard));
        Assert.All(witnesses, witness => Assert.Equal(isNoticed, witness.Stays is >= 34 and <= 37));
    }

    [Fact]
    public void A_trigger_that_is_disabled_raises_no_exit_and_finds_the_sleeper_again()
    {
        using var yard = new Yard();
        var (zone, crate) = (yard.Block(Vector3.Up * 0.6f, Vector3.One), yard.Crate(Vector3.Up * 0.15f, side: 0.3f));
        zone.IsTrigger = true;
        var witness = zone.SceneObject.Add<Witness>();
        yard.RunUntil(() => crate.IsSleeping, withinSeconds: 1f);
        // Disabling forgets the overlap without an "out", so enabling again has to raise a second
        // "in", and that without waking the crate.
        zone.Enabled = false;
        yard.RunFrames(2);
        zone.Enabled = true;
        yard.RunFrames(2);

        Assert.Equal(["in", "in"], witness.Heard);
        Assert.True(crate.IsSleeping);
    }

    [Fact]
    public void A_trigger_that_shrinks_or_leaves_lets_go_of_a_sleeper()
    {
        using var yard = new Yard();
        var (zone, crate) = (yard.Block(Vector3.Up * 0.6f, Vector3.One), yard.Crate(Vector3.Up * 0.15f, side: 0.3f));
        zone.IsTrigger = true;
        var witness = zone.SceneObject.Add<Witness>();
        yard.RunUntil(() => crate.IsSleeping, withinSeconds: 1f);
        // The crate's top is at 0.3. The zone's underside goes from 0.1 to 0.55 when it shrinks
        // (out), returns to 0.1 (in), and then the zone moves aside (out).
        Action[] changes =
        [
            () => zone.Size = new(0.1f),
            () => zone.Size = Vector3.One,
            () => zone.Transform.Position += Vector3.Right * 2f,
        ];
        foreach (var change in changes)
        {
            change();
            yard.RunFrames(2);
        }

        Assert.Equal(["in", "out", "in", "out"], witness.Heard);
        Assert.True(crate.IsSleeping);
    }
}
