namespace ruvod.vavoz.form;

// In the edition of the desktop shop 0 pressed ten times, in any dialog, deletes all saved games. From half the way on it says so.
public partial class DialogForm
{
    const int RemovingPress = 10, FirstWarning = 5;

    int removeCount_;

    void CountToRemoval()
    {
        if (Config.APPLI_TYPE != Config.APPLITYPE_STEAM || removeCount_ >= RemovingPress || !canvas_.CheckKeyPulse(Canvas.KEY_0)) return;
        if (++removeCount_ < FirstWarning) return;
        if (removeCount_ < RemovingPress) message_ = LT("セーブデータ削除まで<br>あと <0>回", RemovingPress - removeCount_);
        else
        {
            using (var records = RecordStore.OpenRecordStore(0)) records.RemoveAllRecord();
            message_ = LT("セーブデータを削除しました");
        }
        ResizeWindow(width_, height_);
    }
}
