namespace Brenquist.Play;

/// <summary>There is no program any more that could answer.</summary>
sealed class ProgramEndedException() : Exception("the program ended before the scenario did");
