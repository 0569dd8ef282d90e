using System.Numerics;

namespace ruvod.vavoz.graphics;

// Layers that aren't painted anew each time. They and the painter's own drawing are played in one order.
public partial class Offscreen
{
    /// <summary>Paints one layer.</summary>
    public delegate bool MultiRenderMethod(Graphics g, Offscreen target, int id);

    readonly RenderMethod? StaticRender;
    readonly List<Matrix4x4> staticTransform_ = [Matrix4x4.Identity];
    Matrix4x4 staticTransformGen_ = Matrix4x4.Identity, dynamicTransform_ = Matrix4x4.Identity;

    /// <summary>The context of the layers, made for the first of them.</summary>
    Graphics? layers_;

    DrawList? whole_;
    bool staticRendered_, layersChanged_;

    /// <summary>Before a picture: layers that were never painted or lost a picture, and those out of which something was taken.</summary>
    void UpdateLayers()
    {
        if (layers_?.Layers.Any(layer => layer?.CheckBrokenMesh() == true) == true) (staticRendered_, IsEmpty) = (false, true);
        if (!staticRendered_) RenderStatics();
        for (int i = 0; i < layers_?.Layers.Count; i++) layers_.Layers[i]?.StampImages();
        if (layers_?.Layers.Any(layer => layer is { AlterStaticMesh: true }) != true) return;
        foreach (var layer in layers_.Layers)
            if (layer != null) layer.AlterStaticMesh = false;
        // What was taken out must go from the picture, too.
        clear_ ??= default(Rgba);
        layersChanged_ = true;
    }

    /// <summary>Paints all that is kept anew.</summary>
    public void RenderStatics()
    {
        if (isDisposed_) return;
        if (StaticRender != null) PaintLayers(-1, keep: false, g => StaticRender(g, this));
        (staticRendered_, IsEmpty) = (true, true);
    }

    /// <summary>Paints one layer anew; the others stay.</summary>
    public void RenderMultiStatics(int id, MultiRenderMethod method)
    {
        if (isDisposed_) return;
        PaintLayers(id, keep: false, g => method(g, this, id));
        IsEmpty = true;
    }

    /// <summary>Adds to the layers, which else stay as they are.</summary>
    public void RenderAlterStatics(RenderMethod? method)
    {
        if (isDisposed_) return;
        PaintLayers(-1, keep: true, g => method?.Invoke(g, this));
        (layersChanged_, IsEmpty) = (true, false);
    }

    void PaintLayers(int id, bool keep, Action<Graphics> paint)
    {
        layers_ ??= new(this, Image, Width, Height);
        var screen = Graphics.GetCurrent();
        var canvas = Canvas.GetInstance();
        var g = keep ? canvas.BeginAlterStaticRender(layers_, id) : canvas.BeginPaint(layers_, id);
        if (g == null) return;
        try
        {
            g.Scale(useDensity_ * 100);
            paint(g);
        }
        finally
        {
            if (keep) canvas.EndAlterStaticRender(g, id);
            else canvas.EndPaint(g, id);
            if (screen != null) Graphics.SetCurrent(screen);
        }
    }

    /// <summary>Plays the painter's last drawing and all layers into the picture.</summary>
    void Compose()
    {
        using var sample = Profiler.Sample("RenderMesh");
        layersChanged_ = false;
        var list = lastList_;
        if (layers_ != null || !dynamicTransform_.IsIdentity)
        {
            list = whole_ ??= new();
            list.Clear();
            list.Append(lastList_, dynamicTransform_);
            Image.BeginLayerTasks();
            for (int i = 0; i < layers_?.Layers.Count; i++)
            {
                if (layers_.Layers[i] is not { } layer) continue;
                var transform = i < staticTransform_.Count ? staticTransform_[i] : staticTransformGen_;
                list.Append(layer.List, transform);
                Image.AddLayerTasks(layer.Tasks, transform, useDensity_);
            }
        }
        if (Log.IsLoggingDrawCall || Log.IsLoggingMesh) DrawLog.Add(list, isScreen: false);
        Machine.Current.Play(list, Image.GetTexture()!, clear_);
        clear_ = null;
    }

    /// <summary>Where the layers lie: in units, from the upper left corner, nearer by the depth.</summary>
    public void SetStaticsTransform(float x, float y, float depth, float scaleX, float scaleY) => SetStaticsTransform(Transform(x, y, depth, scaleX, scaleY));

    /// <param name="matrix">In pixels, with y upwards from the upper edge.</param>
    public void SetStaticsTransform(Matrix4x4 matrix)
    {
        staticTransformGen_ = matrix;
        for (int i = 0; i < staticTransform_.Count; i++) staticTransform_[i] = matrix;
    }

    public void SetMultiStaticsTransform(int id, int x, int y, int depth, float scaleX, float scaleY) =>
        SetMultiStaticsTransform(id, Transform(x, y, depth, scaleX, scaleY));

    public void SetMultiStaticsTransform(int id, Matrix4x4 matrix)
    {
        while (staticTransform_.Count <= id) staticTransform_.Add(staticTransformGen_);
        staticTransform_[id] = matrix;
    }

    /// <summary>Where the painter's own drawing lies.</summary>
    public void SetDynamicsTransform(float x, float y, float depth, float scaleX, float scaleY) => SetDynamicsTransform(Transform(x, y, depth, scaleX, scaleY));

    public void SetDynamicsTransform(Matrix4x4 matrix) => dynamicTransform_ = matrix;

    Matrix4x4 Transform(float x, float y, float depth, float scaleX, float scaleY) =>
        Matrix4x4.CreateScale(scaleX, scaleY, 1) * Matrix4x4.CreateTranslation(useDensity_ * x, -useDensity_ * y, -depth);

    void DisposeLayers()
    {
        whole_?.Clear();
        for (int i = 0; i < layers_?.Layers.Count; i++) layers_.Layers[i]?.Clear();
    }
}
