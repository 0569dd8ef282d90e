namespace Brenquist.Engine;

/// <summary>What a command has to do with the mask, a shape that lets others through.</summary>
public enum MaskUse : byte
{
    /// <summary>Nothing.</summary>
    None,

    /// <summary>Shows only where the mask is open.</summary>
    Obey,

    /// <summary>Isn't shown; where it would cover anything, the mask opens.</summary>
    Open,

    /// <summary>Isn't shown; where it would cover anything, the mask closes.</summary>
    Close,

    /// <summary>Nothing of the command itself counts: the whole mask closes.</summary>
    Reset,
}
