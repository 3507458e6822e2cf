/*
 * Builds the animation that pops a card in and out, as two graphs made once and shared by the
 * holders. Animate prepares the card and puts an animator on its holder; from then on
 * Popup.ShowingParameter moves the graph between hidden and shown.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Menus;

namespace Housecat.Content.Hud;

/// <summary>The way a card springs onto the screen and slips off it.</summary>
internal static class PopIn
{
    /// <summary>
    /// The poses find the card by this name, so Animate has to give it to the card.
    /// </summary>
    private const string Card = "Popping card";

    /// <summary>
    /// Must stay above the graphs: static fields are initialised from top to bottom, and BuildGraph
    /// reads this one.
    /// </summary>
    private static readonly AnimatedProperty Opacity = AnimatedProperty.Of<UiGroup>(
        group => group.Alpha,
        (group, alpha) => group.Alpha = alpha
    );

    private static readonly AnimatorGraph Graph = BuildGraph(delay: 0);
    private static readonly AnimatorGraph LateGraph = BuildGraph(delay: 2);

    /// <summary>Gives the holder an animator that shows and hides the card below it.</summary>
    /// <param name="isLate">Lets what it celebrates play first.</param>
    public static void Animate(UiElement holder, UiElement card, bool isLate = false)
    {
        card.Named(Card).Grouped(0);
        // Unscaled time lets the card move even while game time stands still.
        holder.With(new Animator { Graph = isLate ? LateGraph : Graph, UpdateMode = AnimationUpdate.UnscaledTime });
    }

    /// <summary>
    /// With a delay of 2 the card stays away until 2, is largest at 2.18 and settles at 2.32; with
    /// none, at 0.18 and 0.32.
    /// </summary>
    private static AnimatorGraph BuildGraph(float delay)
    {
        var away = Pose.Rest.Scale(Card, 0.7f).Set(Card, Opacity, 0);
        var large = Pose.Rest.Scale(Card, 1.05f).Set(Card, Opacity, 1);
        var settled = Pose.Rest.Set(Card, Opacity, 1);

        var graph = new AnimatorGraph();
        var layer = graph.Layer("Card");
        var hidden = layer.State(ClipBuilder.Still("Hidden", away));
        var shown = layer.State(
            new ClipBuilder("Shown")
                .Key(0, away)
                .Hold(delay)
                .Then(0.18f, large, Ease.OutQuad)
                .Then(0.14f, settled)
                .Once()
        );
        // No blend is needed here, because the clip's first key is the hidden pose itself.
        hidden.To(shown, 0).When(Popup.ShowingParameter);
        shown.To(hidden, 0.15f).When(Popup.ShowingParameter, false);
        return graph;
    }
}
