/*
 * Takes pieces off an assembly in two ways. A hit frees the struck piece at once, while
 * TryDetachElement looks for two paws on directly joined pieces and lets Split wait until one of
 * them pulls away. Both ways end in DetachElement or DetachHimself, depending on whose key made
 * the joint. These run on the root, whose body lends its mass and drag to the freed piece.
 */
using Housecat.Game.Cat.Paws;

namespace Housecat.Game.Props.BuildingBricks;

// A swipe knocks a piece off, and two paws on two joined pieces pull them apart.
public sealed partial class ConstructorElement
{
    /// <summary>Metres a second, to the side and up.</summary>
    private const float KnockOffSpeed = 1.2f;

    private readonly List<ConstructorElement> _assembly = [];

    public void OnHitInteract()
    {
        if (!IsAttached || !IsCanBeActioned || SceneObject.Parent?.Get<ConstructorElement>() is not { } holder)
            return;
        // A piece with a Parent was pulled in by that piece's key. One without hung itself on the
        // holder by its own key, so the link to undo is in the holder's PseudoParents.
        if (Parent is not null)
            Root.DetachElement(this);
        else
            Root.DetachHimself(holder, this);

        // The swipe itself shoves the whole pile, and would leave it standing.
        Rigidbody.Velocity = holder.Transform.Right * KnockOffSpeed + Vector3.UnitY * KnockOffSpeed;
    }

    private void TryDetachElement()
    {
        if (!IsRoot || !IsCanBeActioned || !FindPaws(out var first, out var second))
            return;

        // In each case the piece that hangs under the other in the transform tree comes off. Paws
        // on pieces that are not joined directly match no case, and nothing happens.
        if (first.Piece.PseudoParents.Contains(second.Piece))
            Split("Detach1", puller: first.Paw, taker: second.Paw, first.Piece, comesOff: second.Piece);
        else if (second.Piece.PseudoParents.Contains(first.Piece))
            Split("Detach2", puller: second.Paw, taker: first.Paw, second.Piece, comesOff: first.Piece);
        else if (first.Piece.Parent == second.Piece)
            Split("Detach3", puller: first.Paw, taker: first.Paw, first.Piece, comesOff: first.Piece);
        else if (second.Piece.Parent == first.Piece)
            Split("Detach4", puller: second.Paw, taker: second.Paw, second.Piece, comesOff: second.Piece);
    }

    /// <summary>
    /// A paw reports to the marker of the very piece it is on, so every piece of the assembly is asked.
    /// </summary>
    private bool FindPaws(out Hold first, out Hold second)
    {
        first = second = default;
        _assembly.Clear();
        SceneObject.GetAllInChildren(_assembly);
        foreach (var piece in _assembly)
        {
            // A paw that touches several pieces counts once as the first hold: pieces A, B and C
            // touched by left, left and right give left on A and right on C.
            if (piece.SurfaceMarker.FirstTouchedSurfaceDetector is not { } paw || paw == first.Paw)
                continue;
            if (first.Paw is null)
                first = new(paw, piece);
            else
                second = new(paw, piece);
        }

        return second.Paw is not null;
    }

    private void Split(
        string report,
        SurfaceDetector puller,
        SurfaceDetector taker,
        ConstructorElement pulled,
        ConstructorElement comesOff
    )
    {
        // Nothing has changed yet, so the root simply asks again next frame.
        if (!puller.IsPullingAway)
            return;

        Log.Info(report);
        taker.Grabber.Release();
        // The two are the same only in the Parent cases, Detach3 and Detach4.
        if (pulled == comesOff)
            DetachElement(comesOff);
        else
            DetachHimself(pulled, comesOff);
        taker.Grabber.Grab(taker.DetectedSurfaceType, pulled.SceneObject, 0f, null);
    }

    /// <summary>
    /// The names run against the transform tree: logicParent hung itself under logicChild by its
    /// own key, so logicParent is the one set free.
    /// </summary>
    private void DetachHimself(ConstructorElement logicChild, ConstructorElement logicParent)
    {
        logicChild.PseudoParents.Remove(logicParent);
        logicParent.Children.Remove(logicChild);
        SetFree(logicParent);
        logicChild.BlockActions();
    }

    private void DetachElement(ConstructorElement element)
    {
        element.Parent?.Children.Remove(element);
        element.Parent = null;
        SetFree(element);
        // SetFree blocks only the freed piece; this keeps the root from snapping or splitting for
        // BlockTime as well.
        BlockActions();
    }

    /// <summary>Whatever hangs under the piece goes with it.</summary>
    private void SetFree(ConstructorElement piece)
    {
        piece.Transform.SetParent(null);
        var body = piece.Rigidbody;
        (body.Mass, body.LinearDrag, body.AngularDrag) = (Rigidbody.Mass, Rigidbody.LinearDrag, Rigidbody.AngularDrag);
        piece.SetAttached(false);
        // Comes after the unparenting, so that the freed piece no longer counts towards this
        // body's balance.
        Rigidbody.ResetCentreOfMass();
    }

    private readonly record struct Hold(SurfaceDetector Paw, ConstructorElement Piece);
}
