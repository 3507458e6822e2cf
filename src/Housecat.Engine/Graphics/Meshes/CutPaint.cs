namespace Housecat.Engine.Graphics.Meshes;

/// <summary>Finishes a corner of a cut face, which lies in a triangle about that middle.</summary>
public delegate void CutPaint(ref Vertex corner, Vector3 middle);
