using Housecat.Game.Props.Controls;

namespace Housecat.Game.Hud.Notes;

/// <summary>Beside a machine: says what it lacks, to whoever presses its button before that.</summary>
public sealed class UnreadyNote : LackNote
{
    protected override void OnEnable() => Require<IUnready>().OnPressedInVain += Tell;

    protected override void OnDisable() => Get<IUnready>()?.OnPressedInVain -= Tell;
}
