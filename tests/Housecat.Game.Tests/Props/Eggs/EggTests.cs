/*
 * Knocks an egg off a stool twice, with a scene reload in between, and checks that each fall is
 * reported once. The hub handlers are attached before the loop and stay in use across the reload,
 * so their counts run on from one visit to the next.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Tests.Props;

public sealed class EggTests
{
    [Fact]
    public void A_hit_sends_an_egg_off_a_stool_and_the_hub_reports_it_once_also_after_a_reload()
    {
        using var game = new Bench(
            () =>
                Prop.Named("Stool")
                    .Looks(new Model().Solid(Shapes.Box(0.14f, 0.4f, 0.14f), Palette.Oak))
                    .Fixed()
                    .With(stool => Eggs.Egg().Under(stool, Vector3.Up * 0.4f)),
            distance: 0.35f
        );
        var (breaks, splashes) = (0, 0);
        game.Hub.OnBreakableBreak += _ => breaks++;
        game.Hub.OnButcherEggCollidersHitted += _ => splashes++;

        for (var visit = 1; visit <= 2; visit++)
        {
            var egg = game.Settled().Find<Breakable>();
            game.Player.LookAt(egg).Hit().Wait(1.5f);

            // Counts are cumulative, so (1, 1) is expected on the first visit and (2, 2) on the
            // second. A handler registered again by the reload would push them higher.
            Assert.Equal((visit, visit), (breaks, splashes));
            Assert.False(egg.SceneObject.IsActiveSelf);
            // The shell pieces must be detached from the egg, since they have to stay active after
            // the egg itself is switched off.
            Assert.All(
                egg._partsOfBreakable,
                part => Assert.True(part.IsActiveAndEnabled && part.Transform.Parent is null)
            );
            game.Reload();
        }
    }
}
