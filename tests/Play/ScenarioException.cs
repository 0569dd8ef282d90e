namespace Brenquist.Play;

/// <summary>The scenario can't go on.</summary>
sealed class ScenarioException(string message) : Exception(message);
