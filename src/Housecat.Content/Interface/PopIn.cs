/*
 * Drives every card with one shared graph of two states, between which Popup.ShowingParameter
 * chooses. The poses reach the card by a fixed name and fade it through its UiGroup. Animate
 * therefore renames the card and groups it before the holder gets its animator.
 */
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Animation.Clips;
using Housecat.Engine.Animation.Playback;
using Housecat.Engine.Animation.StateMachines;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Hud.Menus;

namespace Housecat.Content.Interface;

/// <summary>The way a card springs onto the screen and slips off it.</summary>
internal static class PopIn
{
    private const string Card = "Popping card";

    private static readonly AnimatedProperty Opacity = AnimatedProperty.Of<UiGroup>(
        group => group.Alpha,
        (group, alpha) => group.Alpha = alpha
    );

    /// <summary>
    /// Must stay below Opacity: static fields are set in the order they are written, and BuildGraph
    /// reads it.
    /// </summary>
    private static readonly AnimatorGraph Graph = BuildGraph();

    /// <summary>Gives the holder an animator that shows and hides the card below it.</summary>
    public static void Animate(UiElement holder, UiElement card)
    {
        // Zero opacity keeps the card unseen until the animator first poses it. Unscaled time lets
        // it move while the game is paused.
        card.Named(Card).Grouped(0);
        holder.With(new Animator { Graph = Graph, UpdateMode = AnimationUpdate.UnscaledTime });
    }

    private static AnimatorGraph BuildGraph()
    {
        var away = Pose.Rest.Scale(Card, 0.7f).Set(Card, Opacity, 0);
        var large = Pose.Rest.Scale(Card, 1.05f).Set(Card, Opacity, 1);
        var settled = Pose.Rest.Set(Card, Opacity, 1);

        var graph = new AnimatorGraph();
        var layer = graph.Layer("Card");
        var hidden = layer.State(ClipBuilder.Still("Hidden", away));
        var shown = layer.State(
            new ClipBuilder("Shown").Key(0, away).Then(0.18f, large, Ease.OutQuad).Then(0.14f, settled).Once()
        );
        // No blend is needed here, as the clip itself starts from the away pose. The way back has
        // no clip of its own and blends from whatever pose the card has reached.
        hidden.To(shown, 0).When(Popup.ShowingParameter);
        shown.To(hidden, 0.15f).When(Popup.ShowingParameter, false);
        return graph;
    }
}
