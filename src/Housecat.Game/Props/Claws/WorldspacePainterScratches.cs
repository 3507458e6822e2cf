/*
 * Gives the brush material both ends of each claw's blade, as they are now and as they were at the
 * last call. The earlier ends are stored in the claws' own data, so a stroke goes on only if the
 * same claws are passed each time. KeepStrokeOn runs first, and IsDrawing then decides whether the
 * claws join up with their earlier ends or start afresh.
 */
using Housecat.Toolkit.Painting;
using Housecat.Toolkit.Painting.Brushes;

namespace Housecat.Game.Props.Claws;

/// <summary>Paints the band that each claw has swept since the last call.</summary>
public sealed class WorldspacePainterScratches : StrokePainter<BladesBrush>
{
    /// <summary>
    /// Draw fills the arrays by claw index, so it takes no more claws than this.
    /// </summary>
    private const int MostClaws = 4;

    private readonly Vector4[] _brushWorldPosFromArray = new Vector4[MostClaws];
    private readonly Vector4[] _brushWorldPosPrevFromArray = new Vector4[MostClaws];
    private readonly Vector4[] _brushWorldPosToArray = new Vector4[MostClaws];
    private readonly Vector4[] _brushWorldPosPrevToArray = new Vector4[MostClaws];
    private readonly float[] _brushSizeArray = new float[MostClaws];

    public PaintableCategory Category { get; set; }

    public void Draw(IPaintableContainer? container, ClawPaintingData[] claws)
    {
        if (container?.Paintables is { } paintables)
            Draw(paintables, claws);
    }

    public void Draw(List<BasePaintable> paintables, ClawPaintingData[] claws)
    {
        KeepStrokeOn(paintables);
        for (var i = 0; i < claws.Length; i++)
        {
            var (claw, from, to) = (claws[i], claws[i].From.Position, claws[i].To.Position);
            // The flag can only be turned off here, so a jump by one claw also breaks the stroke
            // for those after it in the array.
            IsDrawing &= !IsTooFar(claw.lastWorldPosFrom, from);
            if (!IsDrawing)
                BaseMaterial.Lift();
            (_brushWorldPosFromArray[i], _brushWorldPosToArray[i]) = (new(from, 0), new(to, 0));
            // Without a stroke to go on with, the earlier ends equal the present ones, and no band
            // is swept from a stale place.
            _brushWorldPosPrevFromArray[i] = new(IsDrawing ? claw.lastWorldPosFrom : from, 0);
            _brushWorldPosPrevToArray[i] = new(IsDrawing ? claw.lastWorldPosTo : to, 0);
            (claw.lastWorldPosFrom, claw.lastWorldPosTo, _brushSizeArray[i]) = (from, to, claw.size);
        }

        BaseMaterial.SetVectors(BrushProperties.From, _brushWorldPosFromArray);
        BaseMaterial.SetVectors(BrushProperties.PreviousFrom, _brushWorldPosPrevFromArray);
        BaseMaterial.SetVectors(BrushProperties.To, _brushWorldPosToArray);
        BaseMaterial.SetVectors(BrushProperties.PreviousTo, _brushWorldPosPrevToArray);
        BaseMaterial.SetFloats(BrushProperties.Size, _brushSizeArray);
        // Set last, so that the next call can join on to the ends stored above.
        IsDrawing = true;
    }

    protected override bool Paints(BasePaintable paintable) => (paintable as ITrackablePaintable)?.Category == Category;
}
