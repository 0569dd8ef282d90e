namespace form;

/// <summary>What all screens of the game share.</summary>
public partial class MyFormBase(int id) : FormBase(id)
{
}
