/*
 * Finds the public methods of the listed types by reflection, so that a method added later to one
 * of them is covered without a change here. Value makes up the arguments, the calls go through
 * Work one after another, and at the end the connections, opened links and file names are
 * compared. The list of files is taken after Start, because what the start itself writes does not
 * count.
 */
using System.Reflection;
using ruvod.vavoz.analytics;
using ruvod.vavoz.system.social;

namespace Brenquist.Framework.Tests.online;

/// <summary>As the program ships, without a server: whatever is called, nothing leaves the computer.</summary>
public class SilenceTests
{
    static readonly Type[] Services = [typeof(RuvodBase), typeof(RuvodAccount), typeof(RuvodClub), typeof(Leaderboard), typeof(Achievement), typeof(AnalyticsTracker), typeof(Http)];

    static object? Value(ParameterInfo parameter)
    {
        var type = parameter.ParameterType;
        // A host is left empty so that no call is given a server to turn to. Other strings are x,
        // arrays are empty, value types have their default and the rest is null.
        return type == typeof(string) ? parameter.Name!.Contains("host", StringComparison.OrdinalIgnoreCase) ? "" : "x"
            : type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0)
            : type.IsValueType ? Activator.CreateInstance(type) : null;
    }

    [Fact]
    public void NothingLeavesTheComputer()
    {
        using var program = new OnlineProgram(connected: false);
        using var connections = new Connections();
        List<string> links = [];
        // Links are noted instead of opened, and true lets the caller go on as if the page had
        // come up.
        Machine.Current.Device.Opening = link =>
        {
            links.Add(link);
            return true;
        };
        program.Work(program.Game.Start);
        string[] files = Files();
        int called = 0;
        foreach (var operation in Services.SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly)))
        {
            if (operation.IsSpecialName || operation.ContainsGenericParameters || operation.Name is "OpenLoginPage" or "Reset" or "Restart") continue;    // these two note that the player begins anew
            object?[] values = [.. operation.GetParameters().Select(Value)];
            object? target = operation.IsStatic ? null : program.Game;
            program.Work(() =>
            {
                try
                {
                    operation.Invoke(target, values);
                    // Reached only when the method returned, so refused calls are not counted. An
                    // error of the reflection call itself is not caught and fails the test.
                    called++;
                }
                catch (TargetInvocationException)
                {
                    // Refused: as good as silence.
                }
            });
        }
        // Gives work that was put off to a later frame the chance to show itself.
        program.Host.Frames(5);
        // Without this floor the test would also pass if hardly anything had been called.
        Assert.True(called > 50, $"only {called} operations could be called");
        Assert.Equal([], connections.Made);
        Assert.Equal([], links);
        Assert.Equal(files, Files());
    }

    static string[] Files() => Directory.GetFiles(Machine.Current.DataFolder, "*", SearchOption.AllDirectories);
}
