namespace Housecat.Game.Props.Attachers.AddOns;

/// <summary>Changes the physics of a seating. It listens even while disabled, so as to undo what it has done.</summary>
public abstract class LockAddOn<TKind> : LockListener<TKind>
    where TKind : Attacher
{
    protected override bool ListensWhileDisabled => true;
}
