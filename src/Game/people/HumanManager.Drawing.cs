namespace game_lumo;

// Walkers share one entry in the map's depth pool: who stands further back is drawn first.
public partial class HumanManager
{
    /// <summary>How many bits a place in the pool of people needs; the height stands above them.</summary>
    const int IndexBits = 9;

    readonly int[] draw_data = new int[HUMAN_MAX];
    int draw_index;

    /// <summary>Who says something in this picture, and where.</summary>
    readonly List<(Human_K Person, int X, int Y)> speakers_ = [];

    public void Draw(Graphics g)
    {
        foreach (Human_K person in human_k)
            if (person.flg_exist != 0) person.Draw_chInsert();
        EnterWords(g, heard: true);    // nobody is interrupted
        EnterWords(g, heard: null);
        speakers_.Clear();
    }

    public void InsertSpeaker(Human_K person, int x, int y) => speakers_.Add((person, x, y));

    void EnterWords(Graphics g, bool? heard)
    {
        foreach (var (person, x, y) in speakers_)
            if (person.isHeard_ == heard) person.EnterWord(g, x, y);
    }

    /// <summary>Enters a walker for this picture.</summary>
    public void Insert_customerObj(int index, int dy)
    {
        if (draw_index < draw_data.Length) draw_data[draw_index++] = dy << IndexBits | index;
    }

    public void Sort_zSortObj() => Array.Sort(draw_data, 0, draw_index);

    public void Draw_zSortObj(Graphics g)
    {
        for (int i = 0; i < draw_index; i++) human_k[draw_data[i] & (1 << IndexBits) - 1].Draw(g);
        draw_index = 0;
    }
}
