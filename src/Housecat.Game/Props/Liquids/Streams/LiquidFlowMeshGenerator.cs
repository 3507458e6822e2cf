/*
 * Builds the vertex and triangle data of a tube that follows a StreamPath. CreateMeshSmoothEnded
 * drives it: the unit circle is prepared first, then the vertices of the pipe and of both caps are
 * added, and Join stitches the loops together by index alone. The path must hold at least two
 * points and have up-to-date frames, since its rotations, lengths and total are read as they
 * stand. The circle is kept between calls and rebuilt only when the vertex count changes.
 */
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Game.Props.Liquids.Streams;

/// <summary>Builds a stream's tube with rounded ends, a little differently each time so that it shimmers.</summary>
public sealed class LiquidFlowMeshGenerator(SeededRandom random)
{
    private const int CapRings = 4;

    /// <summary>How much wider the first loops of a free-falling stream are.</summary>
    private static readonly float[] Flare = [2f, 1.5f, 1.25f];

    private (Vector3 Direction, float Share)[] directionLookUp = [];

    public void CreateMeshSmoothEnded(
        StreamPath pathData,
        MeshBuilder meshData,
        TubeSettings pipeMeshSettings,
        bool isFreeFlow
    )
    {
        // Join finds vertices by position, so the order of the next calls fixes the layout: pipe
        // loops, start cap, end cap. With 5 points and 13 vertices a loop, the pipe fills 0 to 64,
        // the start cap 65 to 116 and the end cap 117 to 168.
        PrepareDirections(pipeMeshSettings.nVertexPerLoop);
        meshData.Clear();
        AddPipe(pathData, meshData, pipeMeshSettings, isFreeFlow);
        AddCap(pathData, meshData, pipeMeshSettings, isEnd: false);
        AddCap(pathData, meshData, pipeMeshSettings, isEnd: true);

        var loops = pathData.positions.Count;
        for (var loop = 1; loop < loops; loop++)
            Join(meshData, loop - 1, loop);
        // The start cap grows away from the pipe, so each ring counts as upstream of the one
        // before it; this keeps its triangles winding the same way as the pipe's.
        for (var ring = 0; ring < CapRings; ring++)
            Join(meshData, loops + ring, ring == 0 ? 0 : loops + ring - 1);
        for (var ring = 0; ring < CapRings; ring++)
            Join(meshData, ring == 0 ? loops - 1 : loops + CapRings + ring - 1, loops + CapRings + ring);
    }

    private void PrepareDirections(int count)
    {
        if (directionLookUp.Length == count)
            return;
        directionLookUp = new (Vector3, float)[count];
        for (var i = 0; i < count; i++)
        {
            // Dividing by count - 1 puts the last vertex at a full turn, on the first one but with
            // share 1 instead of 0. With 13 vertices they lie 30 degrees apart. The count must
            // exceed 1, or this is 0 / 0.
            var share = i / (count - 1f);
            directionLookUp[i] = (new(MathF.Cos(MathF.Tau * share), MathF.Sin(MathF.Tau * share), 0f), share);
        }
    }

    private void AddPipe(StreamPath path, MeshBuilder mesh, TubeSettings tube, bool isFreeFlow)
    {
        // Texture length starts after the start cap's quarter circle, so that the cap can run from
        // 0 at its tip up to this value at the pipe.
        var length = tube.radius * MathF.PI / 2f;
        var segments = path.loopRotations;
        for (var loop = 0; loop < path.positions.Count; loop++)
        {
            length += loop > 0 ? path.lengths[loop - 1] : 0f;
            // There is one rotation fewer than there are points. An inner loop blends the segments
            // on either side of it; the first and last loops find the same segment twice. With 3
            // points the pairs are 0 and 0, 0 and 1, 1 and 1.
            var rotation = Quaternion.Slerp(
                segments[Math.Max(loop - 1, 0)],
                segments[Math.Min(loop, segments.Count - 1)],
                0.5f
            );
            var radius = tube.radius * (isFreeFlow && loop < Flare.Length ? Flare[loop] : 1f);
            foreach (var (direction, share) in directionLookUp)
            {
                var outwards = rotation * direction;
                var position = path.positions[loop] + outwards * (radius * random.Range(0.5f, 1.5f));
                mesh.AddVertex(position, outwards, new Vector2(1f - share, length * tube.lengthToUV % 1f));
            }
        }
    }

    private void AddCap(StreamPath path, MeshBuilder mesh, TubeSettings tube, bool isEnd)
    {
        var (end, way) = isEnd ? (^1, 1f) : (Index.Start, -1f);
        for (var ring = 1; ring <= CapRings; ring++)
        {
            // Depth is the sine of the angle towards the tip: 0.578, 0.875, 0.984 and 1. The rings
            // crowd together near the tip, and the last shrinks to a single point because its
            // square root is 0.
            var depth = 1f - MathF.Pow(1f - (float)ring / CapRings, 3f);
            var length = tube.radius * (MathF.PI / 2f + way * MathF.Asin(depth)) + (isEnd ? path.totalLength : 0f);
            foreach (var (direction, share) in directionLookUp)
            {
                var outwards =
                    path.forwards[end] * (way * depth)
                    + path.loopRotations[end] * direction * MathF.Sqrt(1f - depth * depth);
                mesh.AddVertex(
                    path.positions[end] + outwards * tube.radius,
                    outwards,
                    new Vector2(1f - share, length * tube.lengthToUV)
                );
            }
        }
    }

    private void Join(MeshBuilder mesh, int upstreamLoop, int downstreamLoop)
    {
        var count = directionLookUp.Length;
        var (from, to) = (upstreamLoop * count, downstreamLoop * count);
        for (var i = 0; i < count; i++)
        {
            // The wrap joins the last vertex to the first. Both draw their own random radius in
            // the pipe, so this strip closes the gap between them.
            var next = (i + 1) % count;
            mesh.AddTriangle(from + i, from + next, to + i);
            mesh.AddTriangle(from + next, to + next, to + i);
        }
    }
}
