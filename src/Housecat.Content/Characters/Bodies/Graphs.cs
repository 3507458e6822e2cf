using Housecat.Content.Kit;
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Content.Characters.Bodies;

/// <summary>Characters' animator graphs. Baking their clips is slow.</summary>
internal static class Graphs
{
    /// <param name="make">A static method: it is its own key.</param>
    public static AnimatorGraph Of(Func<AnimatorGraph> make) => Shared<AnimatorGraph>.Get(make, make);
}
