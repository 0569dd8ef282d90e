namespace ruvod.vavoz.graphics;

/// <summary>Shaders by their names, for the whole run.</summary>
public class ShaderManager
{
    static ShaderManager? instance_ { get => Only<ShaderManager>.Value; set => Only<ShaderManager>.Value = value; }

    readonly Dictionary<string, Shader> shaders_ = [];

    public static ShaderManager GetInstance() => instance_ ??= new();

    public Shader? Find(string name) => shaders_.GetValueOrDefault(name);

    /// <summary>Instead of an earlier one of this name.</summary>
    public void Regist(Shader shader) => shaders_[shader.Name] = shader;
}
