using Housecat.Content.Kit;
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Content.Characters.Bodies;

/// <summary>
/// Characters' animator graphs. Baking their clips is slow and needs no runtime, so spare cores can do it.
/// </summary>
internal static class Graphs
{
    /// <param name="make">A static method: it is its own key.</param>
    public static AnimatorGraph Of(Func<AnimatorGraph> make) => Shared<AnimatorGraph>.Get(make, make);

    /// <summary>For the start of a scene, which then builds its rooms meanwhile.</summary>
    public static void Begin(params Func<AnimatorGraph>[] makers)
    {
        foreach (var make in makers)
            _ = Task.Run(() => Of(make));
    }
}
