namespace form;

/// <summary>Holds the game for a number of updates.</summary>
sealed class WaitPage : Page
{
    /// <summary>After <see cref="SubForm.wait_"/> a wait can count on by its argument.</summary>
    public override void Update()
    {
        if (value1_-- <= 1) Pop();
    }
}
