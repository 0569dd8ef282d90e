namespace ruvod.vavoz.form;

public enum CallMethodType { Init, Update, Draw, Resume, Suspend, Finish }
