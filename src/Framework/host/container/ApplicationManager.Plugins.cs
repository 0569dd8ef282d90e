namespace ruvod.vavoz.ui;

// How applications talk to each other: while one is asked, its folder and the key of its records hold.
public static partial class ApplicationManager
{
    static readonly Stack<(string Folder, byte[] Key)> calls_ = [];
    static IRootPlugin? rootPlugin_;

    /// <summary>A new one at each call; null if the application isn't there or has none.</summary>
    public static IContainerPlugin? GetContainerPlugin(string assemblyName) =>
        Make<IContainerPlugin>(nameof(GetContainerPlugin), assemblyName, "コンテナプラグイン");

    public static IRootPlugin? GetRootPlugin() => rootPlugin_ ??= Make<IRootPlugin>(nameof(GetRootPlugin), NameOf(RootAssembly), "ルートプラグイン");

    static T? Make<T>(string caller, string assemblyName, string kind) where T : class
    {
        string place = $"[ApplicationManager.{caller}] ", failure = $"アセンブリ {assemblyName} の読み込みに失敗しました。";
        try
        {
            var assembly = ReflectionUtil.Load(assemblyName) ?? throw new FileNotFoundException(assemblyName);
            if (assembly.GetExportedTypes().FirstOrDefault(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T))) is not { } found)
            {
                Log.Info($"{place}{assemblyName} に {typeof(T).Name} を実装したクラスが見つかりません。");
                return null;
            }
            failure = $"{assemblyName} の{kind}メソッドの呼び出しに失敗しました。\r\n{assemblyName} の{kind}クラスの生成に失敗しました。";
            return (T?)Activator.CreateInstance(found);
        }
        catch (Exception e)
        {
            Log.Error(place + failure, e);
            return null;
        }
    }

    /// <summary>Opens folder and records of an application, until <see cref="EndAssemblyCall"/>; not if it answers null.</summary>
    public static IContainerPlugin? BeginContainerPlugin(string assemblyName)
    {
        if (GetContainerPlugin(assemblyName) is not { } plugin) return null;
        BeginCall(assemblyName == NameOf(RootAssembly) ? "" : assemblyName + "/");
        try
        {
            Encrypter.Key = GetEncryptionKey(assemblyName) ?? plugin.GetEncryptionKey();
        }
        catch
        {
            EndAssemblyCall();
            throw;
        }
        return plugin;
    }

    public static void EndAssemblyCall()
    {
        (Config.ROOT_FOLDER, byte[] key) = calls_.Pop();
        RecordStore.Setup();
        Encrypter.Key = key;
    }

    static void BeginCall(string folder)
    {
        calls_.Push((Config.ROOT_FOLDER, Encrypter.Key));
        Config.ROOT_FOLDER = folder;
        RecordStore.Setup();
    }

    /// <summary>What an application tells about its games; null without an answer. Waits for the UI thread, like the following.</summary>
    public static Dictionary<string, object?>? GetGamePlayData(string assemblyName, string[] args) =>
        Ask(assemblyName, plugin => plugin.GetGamePlayData(args));

    static T? Ask<T>(string assemblyName, Func<IContainerPlugin, T?> question) where T : class => Machine.Current.Ui.Run(() =>
    {
        if (BeginContainerPlugin(assemblyName) is not { } plugin) return null;
        try
        {
            return question(plugin);
        }
        finally
        {
            EndAssemblyCall();
        }
    });

    /// <summary>Calls the root application, with its folder and its records.</summary>
    public static T InvokeRootPlugin<T>(Func<IRootPlugin?, T> callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        return Machine.Current.Ui.Run(() =>
        {
            BeginCall("");
            try
            {
                return callback(GetRootPlugin());
            }
            finally
            {
                EndAssemblyCall();
            }
        });
    }
}
