using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Pipeline;

namespace Housecat.Engine.UI.Drawing;

/// <summary>The mesh and materials that show a canvas. They are rebuilt only in a frame in which its look changed.</summary>
internal sealed class CanvasView(Canvas canvas)
{
    private readonly GraphicList _graphics = new();
    private int _generation;

    public Mesh Mesh { get; } = new("Canvas");

    public int BatchCount { get; private set; }

    /// <summary>One for each batch. It may be longer than is needed at present.</summary>
    public List<Material> Materials { get; } = [];

    public void Refresh(CanvasMesh builder, int pictureGeneration)
    {
        if (!_graphics.Refresh(canvas) && _generation == pictureGeneration)
            return;

        _generation = pictureGeneration;
        builder.Clear();
        foreach (ref readonly var item in _graphics.Items)
        {
            builder.State = item.State;
            item.Graphic.Draw(builder, item.Rect);
        }

        builder.WriteTo(Mesh);
        BatchCount = builder.Batches.Length;
        for (var i = 0; i < BatchCount; i++)
        {
            if (i == Materials.Count)
                Materials.Add(UiShader.CreateMaterialFor(canvas.IsOnScreen));
            UiShader.Set(Materials[i], builder.Batches[i]);
        }
    }

    public void DrawOnScreen(CommandBuffer commands)
    {
        // Flattened, so that a turned or pushed panel is never cut by the depth range.
        var matrix = canvas.Transform.LocalToWorld * Matrix4x4.CreateScale(1, 1, 0);
        for (var i = 0; i < BatchCount; i++)
            commands.DrawMesh(Mesh, matrix, Materials[i], subMesh: i);
    }
}
