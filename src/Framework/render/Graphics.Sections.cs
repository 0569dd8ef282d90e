using System.Numerics;

namespace ruvod.vavoz.ui;

// Sections of the screen, in which depths count; clearing; pieces that can be taken out again.
public partial class Graphics
{
    int sections_;
    Matrix4x4? glMatrix_;

    public bool IsGLRender() => sections_ > 0;

    /// <summary>Begins a section with a clip switch of its own; only the screen has them.</summary>
    public void BeginGLRender(bool clipEnable)
    {
        if (!isGUI_) return;
        sections_++;
        BeginSection();
        glMatrix_ = null;
        PushClipEnable(clipEnable);
    }

    /// <param name="force">Ends those around it, too; their clip switches stay on the stack.</param>
    public void EndGLRender(bool force)
    {
        if (sections_ == 0) return;
        PopClipEnable();
        sections_ = force ? 0 : sections_ - 1;
        if (sections_ > 0) return;
        BeginSection();
        glMatrix_ = null;
    }

    /// <summary>What follows lies over everything so far, which now moves as it was told.</summary>
    void BeginSection()
    {
        if (glMatrix_ is { } matrix) list_.MoveSection(matrix);
        list_.BeginSection();
        UpdateOrder();
    }

    /// <param name="meshOnly">Makes no difference: texts lie where they were drawn, and don't wait for the section's end.</param>
    public void FlushGLRender(bool meshOnly)
    {
        if (IsGLRender()) BeginSection();
    }

    /// <summary>Moves the whole section when it ends, whatever was drawn before; y runs upwards from the target's lower edge.</summary>
    public void SetGLMatrix(Matrix4x4 matrix) => glMatrix_ = IsGLRender() && !matrix.IsIdentity
        ? Matrix4x4.CreateTranslation(0, height_, 0) * matrix * Matrix4x4.CreateTranslation(0, -height_, 0)
        : null;

    /// <summary>Clears the whole target, whatever clip or matrix is in force.</summary>
    /// <param name="color">0xAARRGGBB; −1 is black.</param>
    public void GLClear(bool clearDepth, bool clearColor, bool clearStencil, int color)
    {
        if (clearDepth || clearColor) BeginSection();
        if (clearStencil) ResetFigure();
        if (!clearColor) return;
        (list_.Blend, list_.Mask) = (BlendState.Copy, MaskUse.None);
        list_.ClearClip();
        Fill(new(0, 0, width_, height_), Rgba.FromArgb(color == -1 ? BLACK : color));
        list_.BeginSection();
    }

    /// <param name="area">In target pixels, whatever matrices there are.</param>
    void Fill(in Edges area, Rgba color)
    {
        list_.Shading = null;
        Vertex.SetRectangle(list_.Quad(null), area, default, color);
    }

    public void BeginMeshRecord() => Layer.Record = (list_.Mark(), Layer.Tasks.Texts.Count);

    /// <summary>What was drawn into this layer since the beginning; null if there was none.</summary>
    public MeshRecord? EndMeshRecord()
    {
        if (Layer.Record is not var (from, firstText)) return null;
        var record = new MeshRecord();
        record.Add(Layer, from, list_.Mark(), firstText);
        Layer.Record = null;
        return record;
    }
}
