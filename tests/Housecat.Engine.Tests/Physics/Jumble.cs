/*
 * Runs a random but repeatable scene and condenses the outcome into a string, so that two runs can
 * be compared for exact equality. Play fills the yard with forty things, lets Meddle change one of
 * them on each call during ten simulated seconds, and then joins the impulse total with the final
 * poses. A single SeededRandom feeds the building and the meddling alike. The order and number of
 * draws are therefore part of the result: one draw more or less changes everything after it.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Tests.Physics;

/// <summary>A heap of bodies and links that is changed at random, in every way that the game changes things.</summary>
internal static class Jumble
{
    /// <summary>Returns every pose and every reported impulse, to the last bit.</summary>
    public static string Play(int seed)
    {
        using var yard = new Yard();
        var (random, plate, impulses) = (new SeededRandom(seed), Yard.Plate(0.03f), 0f);
        yard.Place(Vector3.Up * 0.01f).Add(new MeshCollider { Mesh = Yard.Sheet(1f) });
        yard.Physics.OnContactReport += collisions =>
        {
            foreach (var collision in collisions)
                impulses = impulses * 0.99f + collision.Impulse.Y;
        };
        var things = Enumerable.Range(0, 40).Select(_ => NewThing()).ToArray();
        // The second thing is picked before Meddle replaces a destroyed one, so it may itself be
        // destroyed.
        yard.Run(10f, () => Meddle(random.Range(0, things.Length), things[random.Range(0, things.Length)]));

        Assert.All(things, thing => Assert.True(thing.Transform.Position.AllFinite));
        return $"{impulses} {string.Concat(things.Select(thing => $"{thing.Transform.Position}{thing.Transform.Rotation}"))}";

        Vector3 Somewhere() => new(random.Range(-0.4f, 0.4f), random.Range(0.1f, 1f), random.Range(-0.4f, 0.4f));

        SceneObject NewThing()
        {
            var thing = yard.Place(Somewhere());
            // A third of the things are mesh plates. For the boxes, X and Z sizes run from -0.16
            // to 0.16, so negative and nearly flat ones occur too.
            thing.Add<Collider>(
                random.Range(0, 3) == 0
                    ? new MeshCollider { Mesh = plate }
                    : new BoxCollider { Size = Somewhere() * 0.4f }
            );
            thing.Add<PhysicsBody>(random.Range(0, 2) == 0 ? new Rigidbody() : new ArticulationBody()).Mass =
                random.Range(0.02f, 4f);
            return thing;
        }

        void Meddle(int index, SceneObject other)
        {
            // Refills the slot, so that the heap does not die out as things are destroyed.
            if (things[index].IsDestroyed)
                things[index] = NewThing();
            var thing = things[index];
            var (body, collider) = (thing.Require<PhysicsBody>(), thing.Require<Collider>());
            // True three times in four, so that most things stay active and solid. It is drawn
            // once and shared by the changes of this call.
            var isMostlyTrue = random.Range(0, 4) > 0;
            // Random values inside a lambda are drawn only when that change runs. On the wrong
            // kind of body the ?. skips the arguments too, so nothing is drawn. Reordering or
            // extending this list changes the outcome of a seed. The parent is checked with
            // IsWithin, since a thing must not end up beneath itself.
            Action[] changes =
            [
                () => thing.SetActive(isMostlyTrue),
                () => body.Enabled = isMostlyTrue,
                () => collider.Enabled = isMostlyTrue,
                () => collider.IsTrigger = !isMostlyTrue,
                () => (body as Rigidbody)?.IsKinematic = !isMostlyTrue,
                () => (body as Rigidbody)?.MovePosition(Somewhere()),
                () => (body as ArticulationBody)?.IsImmovable = !isMostlyTrue,
                () => (body as ArticulationBody)?.JointType = (ArticulationJointType)random.Range(0, 4),
                () =>
                    thing.Transform.SetParent(
                        other.IsDestroyed || other.Transform.IsWithin(thing.Transform) ? null : other.Transform
                    ),
                () => thing.Transform.Position = Somewhere(),
                () => thing.Transform.SetLossyScale(new(random.Range(0.5f, 1.5f))),
                () => thing.GetOrAdd<HingeJoint>().ConnectedBody = other.Get<PhysicsBody>(),
                () => body.AddForce(Somewhere(), ForceMode.VelocityChange),
                () => body.ExcludedLayers = isMostlyTrue ? LayerMask.None : LayerMask.All,
                () => yard.Physics.CheckSphere(Somewhere(), 0.3f),
                body.Sleep,
                thing.DestroyNow,
            ];
            // Stops early once a change has destroyed the thing, as the remaining changes would
            // act on a dead object.
            for (var i = 0; i < 3 && !thing.IsDestroyed; i++)
                changes[random.Range(0, changes.Length)]();
        }
    }
}
