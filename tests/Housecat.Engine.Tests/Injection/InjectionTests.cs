/*
 * Tests injection with creatures made of a Brain and two Eyes that need each other. Creature
 * builds the objects with an InjectionScope and a PartsInstaller, which binds the parts, and
 * spawning a creature fills in what they ask for. Brain receives its parts through Construct, Eye
 * through a marked field.
 */
using Housecat.Engine.Injection;
using Housecat.Engine.Scenes;
using Housecat.Testing;

namespace Housecat.Engine.Tests.Injection;

public sealed class InjectionTests
{
    private interface ISense;

    [Fact]
    public void Each_scope_serves_its_own_parts_even_when_they_need_each_other()
    {
        using var test = new TestRuntime();

        // Two creatures are needed to show that a scope does not hand out the parts of its
        // neighbour.
        var brains = new[] { test.Spawn(Creature()), test.Spawn(Creature()) }.Select(creature =>
            creature.Require<Brain>()
        );

        Assert.All(
            brains,
            brain =>
            {
                Assert.Equal(brain.GetAllInChildren<ISense>(), brain.Senses);
                Assert.All(brain.GetAllInChildren<Eye>(), eye => Assert.Same(brain, eye.Brain));
                Assert.Same(test.Runtime, brain.FromAbove);
            }
        );
    }

    [Fact]
    public void A_missing_binding_names_who_asked_for_what()
    {
        using var test = new TestRuntime();

        // An Eye spawned alone has no scope that binds a Brain. The message gives the asking type,
        // the name of its scene object and the type asked for.
        var failure = Assert.Throws<InvalidOperationException>(() => test.Spawn<Eye>());

        Assert.Contains("Eye on Eye asks for Brain", failure.Message);
    }

    private static SceneObject Creature()
    {
        var creature = new SceneObject("Creature");
        creature.Add<InjectionScope>();
        creature.Add<PartsInstaller>();
        creature.Add<Brain>();
        new SceneObject("Left", creature).Add<Eye>();
        new SceneObject("Right", creature).Add<Eye>();
        return creature;
    }

    private sealed class PartsInstaller : Installer
    {
        public override void InstallBindings()
        {
            // Instances that already exist are bound, which lets Brain and Eye refer to each
            // other. Although a part is declared as Behaviour here, it must be found as Brain or
            // ISense.
            foreach (var part in GetAllInChildren<Behaviour>())
                Container.Bind(part);
        }
    }

    private sealed class Brain : Behaviour
    {
        public ISense[] Senses = [];
        public Runtime? FromAbove;

        /// <summary>
        /// The array gathers both eyes, and the Runtime comes from outside the creature's scope.
        /// Nobody binds IFormatProvider; being nullable, it may be missing without a failure.
        /// </summary>
        public void Construct(ISense[] senses, Runtime runtime, IFormatProvider? optional) =>
            (Senses, FromAbove) = (senses, runtime);
    }

    private sealed class Eye : Behaviour, ISense
    {
        [Inject]
        public Brain Brain = null!;
    }
}
