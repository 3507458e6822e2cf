using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Pipeline;

namespace Housecat.Engine.UI.Drawing;

/// <summary>
/// The mesh and materials that show a canvas. They are rebuilt only in a frame in which its look changed.
/// </summary>
internal sealed class CanvasView(Canvas canvas)
{
    private readonly GraphicList _graphics = new();
    private readonly List<bool> _hidesScene = [];
    private int _generation;

    public Mesh Mesh { get; } = new("Canvas");

    public int BatchCount { get; private set; }

    /// <summary>One for each batch. It may be longer than is needed at present.</summary>
    public List<Material> Materials { get; } = [];

    /// <summary>Flattened, so that a turned or pushed panel is never cut by the depth range.</summary>
    private Matrix4x4 FlatMatrix => canvas.Transform.LocalToWorld * Matrix4x4.CreateScale(1, 1, 0);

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
        _hidesScene.Clear();
        for (var i = 0; i < BatchCount; i++)
        {
            if (i == Materials.Count)
                Materials.Add(UiShader.CreateMaterialFor(canvas.IsOnScreen));
            UiShader.Set(Materials[i], builder.Batches[i]);
            _hidesScene.Add(builder.Batches[i].HidesScene);
        }
    }

    /// <summary>Draws the parts through which nothing shows.</summary>
    public void DrawCovers(CommandBuffer commands, Material cover)
    {
        for (var i = 0; i < BatchCount; i++)
        {
            if (_hidesScene[i])
                commands.DrawMesh(Mesh, FlatMatrix, cover, subMesh: i);
        }
    }

    public void DrawOnScreen(CommandBuffer commands)
    {
        for (var i = 0; i < BatchCount; i++)
            commands.DrawMesh(Mesh, FlatMatrix, Materials[i], subMesh: i);
    }
}
