using Housecat.Engine;

namespace Housecat.Game.Cat.Caught;

public static class Truce
{
    extension(Runtime runtime)
    {
        /// <summary>
        /// The player can't run: a popup has the keys, or another window. Whoever is after the cat waits.
        /// </summary>
        public bool IsTruce => runtime.Input.IsDialogOpen || !runtime.Application.HasFocus;
    }
}
