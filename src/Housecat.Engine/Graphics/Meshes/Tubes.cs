using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Meshes;

/// <summary>Round tubes along a line of points.</summary>
public static class Tubes
{
    private const int DomeRings = 3;

    extension(MeshBuilder builder)
    {
        /// <summary>
        /// Adds a tube with domed or open ends. Its texture runs once round it in u, and by the metre in v.
        /// </summary>
        /// <param name="radii">One for the whole tube, or one for each point.</param>
        public void AddTube(
            ReadOnlySpan<Vector3> points,
            ReadOnlySpan<float> radii,
            int sides = 8,
            Colour? colour = null,
            bool isClosed = true
        )
        {
            if (radii.Length != 1 && radii.Length != points.Length)
                throw new ArgumentException($"A tube of {points.Length} points cannot have {radii.Length} radii.");
            if (FirstHeading(points) is not { } heading)
                return;

            var rings = new RingWriter(builder, Math.Max(sides, 3), colour ?? Colour.White, heading);
            for (var step = DomeRings; step > 0 && isClosed; step--)
                rings.Add(points[0], radii[0], tilt: -0.5f * step / DomeRings);

            for (var i = 0; i < points.Length; i++)
            {
                var before = points[i] - points[Math.Max(i - 1, 0)];
                var after = points[Math.Min(i + 1, points.Length - 1)] - points[i];
                rings.Advance(before.Length(), (before.Normalized + after.Normalized).Normalized);
                rings.Add(points[i], radii[Math.Min(i, radii.Length - 1)], tilt: 0);
            }

            for (var step = 1; step <= DomeRings && isClosed; step++)
                rings.Add(points[^1], radii[^1], tilt: 0.5f * step / DomeRings);
        }
    }

    private static Vector3? FirstHeading(ReadOnlySpan<Vector3> points)
    {
        foreach (var point in points)
        {
            if ((point - points[0]).Normalized is var heading && heading != Vector3.Zero)
                return heading;
        }
        return null;
    }

    private struct RingWriter(MeshBuilder builder, int sides, Colour32 colour, Vector3 heading)
    {
        private Quaternion _frame = Quaternion.FromTo(Vector3.UnitZ, heading);
        private float _distance;
        private bool _hasRing;

        /// <summary>Turns the frame as little as it can, so that the tube never twists.</summary>
        public void Advance(float distance, Vector3 newHeading)
        {
            _distance += distance;
            if (newHeading != Vector3.Zero)
                _frame = Quaternion.Normalize(Quaternion.FromTo(_frame * Vector3.UnitZ, newHeading) * _frame);
        }

        /// <param name="tilt">Half turns by which the ring leans forwards, round a ball at the centre.</param>
        public void Add(Vector3 centre, float radius, float tilt)
        {
            var (ahead, outwards) = float.SinCosPi(tilt);
            for (var side = 0; side <= sides; side++)
            {
                var (sin, cos) = float.SinCosPi(2f * (side % sides) / sides);
                var normal = _frame * new Vector3(cos * outwards, sin * outwards, ahead);
                var uv = new Vector2((float)side / sides, _distance + ahead * radius);
                var corner = builder.AddVertex(centre + normal * radius, normal, colour, uv);
                if (_hasRing && side > 0)
                    builder.AddQuad(corner - sides - 2, corner - sides - 1, corner, corner - 1);
            }
            _hasRing = true;
        }
    }
}
